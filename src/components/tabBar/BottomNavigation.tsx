import { BottomTabBar, type BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { memo } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStylesContext } from '@/theme';

type Props = Omit<BottomTabBarProps, 'insets'> & { isTabBarVisible?: boolean };

/** All that the bar reads. The screens inside a tab, which change at every step, are not among it. */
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

/** The bar of tabs in the theme's colors. It keeps clear of the home indicator by itself, on tablets too. */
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
