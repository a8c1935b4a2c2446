import type { BottomTabBarButtonProps } from '@react-navigation/bottom-tabs';
import { type GestureResponderEvent, Pressable, StyleSheet } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import type { TextKey } from '@/localization/textKey';

interface Props {
  /** What the bar hands to the button of a tab. */
  tab: BottomTabBarButtonProps;
  /** What screen readers say in English. */
  description: string;
  /** What they say in other languages. */
  name: TextKey;
  /** Opens the tab's first screen. */
  onPress: () => void;
  showBadge?: boolean;
  /** The tab is to start on another screen than it did: its old stack won't do. */
  initialRouteChanged?: boolean;
}

/** Not to the sides, where the next tab begins. */
const TOUCH_AREA = { bottom: 5 };

/** Switches to its tab as that was left; pressed again, it leads to the tab's first screen. */
export function TabBarButton({ tab, description, name, onPress, showBadge, initialRouteChanged }: Props) {
  const { locale, translate } = useLocale();
  const tabName = locale.startsWith('en') ? description : translate(name);
  const isFocused = tab['aria-selected'];

  function press(event: GestureResponderEvent) {
    // The bar sends "tabPress", and switches if the tab is another one.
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
