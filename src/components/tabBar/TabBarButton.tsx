import type { BottomTabBarButtonProps } from '@react-navigation/bottom-tabs';
import { type GestureResponderEvent, Pressable, StyleSheet } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import type { TextKey } from '@/localization/textKey';

interface Props {
  /** Props that React Navigation passes to the button of a tab. */
  tab: BottomTabBarButtonProps;
  /** Accessibility label in English. */
  description: string;
  /** Key of the accessibility label in other languages. */
  name: TextKey;
  /** Opens the tab's first screen. */
  onPress: () => void;
  showBadge?: boolean;
  /**
   * Whether the tab should now begin with another screen than when it was last opened. A press then opens that screen
   * instead of the old stack.
   */
  initialRouteChanged?: boolean;
}

/** Extends the touch area only downwards, since the neighbouring tabs begin at its sides. */
const TOUCH_AREA = { bottom: 5 };

/** Switches to the tab as the user has left it. A press on the current tab opens the tab's first screen. */
export function TabBarButton({ tab, description, name, onPress, showBadge, initialRouteChanged }: Props) {
  const { locale, translate } = useLocale();
  const tabName = locale.startsWith('en') ? description : translate(name);
  const isFocused = tab['aria-selected'];

  function press(event: GestureResponderEvent) {
    // React Navigation emits "tabPress", and switches to the tab unless it is already focused.
    if (isFocused || !initialRouteChanged) tab.onPress?.(event);
    if (isFocused || initialRouteChanged) onPress();
  }

  return (
    <Pressable
      role={tab.role}
      aria-selected={isFocused}
      aria-label={showBadge ? translate('BottomTab-NotificationBadge', { tabName }) : tabName}
      testID={tab.testID}
      hitSlop={TOUCH_AREA}
      onPress={press}
      onLongPress={tab.onLongPress}
      style={styles.button}
    >
      {tab.children}
    </Pressable>
  );
}

const styles = StyleSheet.create({ button: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
