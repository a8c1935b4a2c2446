import { Pressable, View } from 'react-native';
import { useEventDiscoveryStyles } from './useEventDiscoveryStyles';

const LONG_PRESS_MS = 10_000;

interface Props {
  onPress: () => void;
  /** Whether a plain tap counts too. */
  useOnPress?: boolean;
}

/** An invisible corner that answers only to whoever knows to hold it. */
export function EventSearchDevToolsButton({ onPress, useOnPress }: Props) {
  const { container, button } = useEventDiscoveryStyles().landingPageDevToolsButton;
  return (
    <View style={container} aria-hidden>
      <Pressable
        testID="event-search-dev-tools"
        style={button}
        accessible={false}
        tabIndex={-1}
        role="none"
        delayLongPress={LONG_PRESS_MS}
        onLongPress={onPress}
        onPress={useOnPress ? onPress : undefined}
      />
    </View>
  );
}
