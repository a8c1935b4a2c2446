import { BottomTabBar, type BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { memo } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStylesContext } from '@/theme';

type Props = Omit<BottomTabBarProps, 'insets'> & { isTabBarVisible?: boolean };

/**
 * Returns all values that the tab bar renders. The navigation state inside the tabs isn't one of them, since it changes
 * with each navigation.
 */
const readBy = ({ state, descriptors, navigation, isTabBarVisible }: Props): unknown[] => [
  navigation,
  isTabBarVisible,
  state.key,
  state.index,
  ...state.routes.flatMap(({ key, params }) => [
    key,
    params,
    ...Object.values(descriptors[key]?.options ?? {}),
  ]),
];

function isUnchanged(before: Props, now: Props): boolean {
  const [former, latest] = [readBy(before), readBy(now)];
  return former.length === latest.length && former.every((value, index) => value === latest[index]);
}

/**
 * The tab bar, in the theme's colors. It reads the safe area's insets itself, so that it stays above the home indicator
 * on tablets, too.
 */
export const BottomNavigation = memo(function BottomNavigation({
  isTabBarVisible = true,
  descriptors,
  ...barProps
}: Props) {
  const insets = useSafeAreaInsets();
  const { bottom } = useStylesContext().styles.navigation;
  if (!isTabBarVisible) return null;

  const { bar, tab } = bottom.mode === 'primaryAsIcons' ? bottom.primaryAsIcons : bottom.primaryAsBackground;
  const themedOptions = {
    tabBarItemStyle: tab.container,
    tabBarIconStyle: tab.icon.container,
    tabBarActiveTintColor: tab.activeTintColor,
    tabBarInactiveTintColor: tab.inactiveTintColor,
    tabBarShowLabel: false,
  };
  const themed = Object.entries(descriptors).map(([key, descriptor]) => {
    const options = {
      ...themedOptions,
      ...descriptor.options,
      tabBarStyle: [bar, descriptor.options.tabBarStyle],
    };
    return [key, { ...descriptor, options }] as const;
  });
  return <BottomTabBar {...barProps} insets={insets} descriptors={Object.fromEntries(themed)} />;
}, isUnchanged);
