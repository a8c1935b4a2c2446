import { type ComponentProps, memo, useContext } from 'react';
import { Animated, PixelRatio, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { type NavigationState, type SceneRendererProps, TabBar } from 'react-native-tab-view';
import { isColorLight, ThemeContext, useStylesContext } from '@/theme';
import { FittedLine } from '../headers/FittedLine';
import { getBlackOrWhite } from '../headers/headerColors';

export interface TabLabel {
  title: string;
  badged?: boolean;
  accessibilityLabel?: string;
  testID?: string;
}

interface Props extends Omit<SceneRendererProps, 'layout'> {
  navigationState: NavigationState<TabLabel & { key: string }>;
  labelInterpolation?: ComponentProps<typeof Animated.View>['style'];
  styleOverrideKey?: string;
}

export const TAB_BAR_HEIGHT = 50 + 20 * Math.max(PixelRatio.getFontScale() - 1, 0);

/** Maximum number of tabs with large labels. If there are more tabs, all labels are small. */
const MAX_LARGE_LABELS = 3;

/**
 * A tab bar whose size is known in advance, so that it doesn't render again when the bar or the tabs below are
 * measured.
 */
export const AnimatedTopTabBar = memo(function AnimatedTopTabBar({
  labelInterpolation,
  styleOverrideKey,
  ...bar
}: Props) {
  const { text } = useContext(ThemeContext).theme;
  const { animatedHeader, tabBar } = useStylesContext(styleOverrideKey).styles.navigation;
  const { container } = animatedHeader.tabBar;
  const { width } = useWindowDimensions();
  const { routes } = bar.navigationState;
  const labelStyle = [
    routes.length > MAX_LARGE_LABELS ? text.body2 : text.h4,
    { color: getBlackOrWhite(container.backgroundColor) },
  ];
  const indicatorColor = isColorLight(container.backgroundColor)
    ? 'rgba(0,0,0,0.5)'
    : 'rgba(255,255,255,0.5)';

  const describe = ({ title, badged, accessibilityLabel = title, testID }: TabLabel, position: number) => ({
    accessibilityLabel,
    testID: testID ?? `header-tab-${position + 1}${badged ? '-badged' : ''}`,
    label: () => (
      <FittedLine>
        <Animated.View style={[styles.label, badged && styles.badged, labelInterpolation]}>
          <Text numberOfLines={1} maxFontSizeMultiplier={1.5} style={labelStyle}>
            {title}
          </Text>
          {badged && <View style={tabBar.badge} />}
        </Animated.View>
      </FittedLine>
    ),
  });

  return (
    <TabBar
      {...bar}
      layout={{ width, height: TAB_BAR_HEIGHT }}
      options={Object.fromEntries(routes.map((route, position) => [route.key, describe(route, position)]))}
      style={[styles.bar, container]}
      tabStyle={styles.tab}
      indicatorStyle={{ height: 4, backgroundColor: indicatorColor }}
    />
  );
});

const styles = StyleSheet.create({
  bar: { elevation: 0, shadowOpacity: 0, boxShadow: 'none' },
  tab: { minHeight: TAB_BAR_HEIGHT, paddingVertical: 0, paddingHorizontal: 2, alignItems: 'stretch' },
  label: { margin: 4 },
  badged: { marginHorizontal: 10 },
});
