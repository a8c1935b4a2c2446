import { BottomTabBar, type BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { useStylesContext } from '@/theme';

/** The bar of tabs in the theme's colors. It keeps clear of the home indicator by itself, on tablets too. */
export function BottomNavigation({
  isTabBarVisible = true,
  descriptors,
  ...barProps
}: BottomTabBarProps & { isTabBarVisible?: boolean }) {
  const { bottom } = useStylesContext().styles.navigation;
  if (!isTabBarVisible) return null;

  const { bar, tab } = bottom.mode === 'primaryAsIcons' ? bottom.primaryAsIcons : bottom.primaryAsBackground;
  const look = {
    tabBarItemStyle: tab.container,
    tabBarIconStyle: tab.icon.container,
    tabBarActiveTintColor: tab.activeTintColor,
    tabBarInactiveTintColor: tab.inactiveTintColor,
    tabBarShowLabel: false,
  };
  const themed = Object.entries(descriptors).map(([key, descriptor]) => {
    const options = { ...look, ...descriptor.options, tabBarStyle: [bar, descriptor.options.tabBarStyle] };
    return [key, { ...descriptor, options }] as const;
  });
  return <BottomTabBar {...barProps} descriptors={Object.fromEntries(themed)} />;
}
