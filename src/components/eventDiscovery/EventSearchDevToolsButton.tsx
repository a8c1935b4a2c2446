import { Pressable, View } from 'react-native';
import { useEventDiscoveryStyles } from './useEventDiscoveryStyles';

const LONG_PRESS_MS = 10_000;

interface Props {
  onPress: () => void;
  /** Whether a short press counts, too. */
  useOnPress?: boolean;
}

/**
 * An invisible button in a corner, which opens the developer tools after a press of ten seconds. Only the component
 * gallery shows this button.
 */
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
