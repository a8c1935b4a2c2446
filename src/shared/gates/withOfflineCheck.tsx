import type { ComponentType } from 'react';
import { View } from 'react-native';
import { hoistScreenStatics } from './hoistScreenStatics';

/**
 * While the screen is offline, touches call `onOfflinePress`, and don't reach the screen's content. Only tests use
 * this.
 */
export function withOfflineCheck<Props extends { isOffline: boolean }>(
  Screen: ComponentType<Props>,
  onOfflinePress: () => void,
): ComponentType<Props> {
  return hoistScreenStatics(Screen, 'WithOfflineCheck', (props: Props) => {
    const claimTouch = () => {
      if (props.isOffline) onOfflinePress();
      return props.isOffline;
    };
    return (
      <View style={{ flex: 1 }} onStartShouldSetResponderCapture={claimTouch}>
        <Screen {...props} />
      </View>
    );
  });
}
