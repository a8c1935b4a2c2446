import { type ComponentProps, useContext } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ThemeContext } from '@/theme';
import { HeaderWave } from '../backdrops';

interface Props {
  /**
   * "zozira" is the wave of the default app, "standard" a band in the brand's color. Any other value is a wave in the
   * brand's color.
   */
  type?: string;
  style?: ComponentProps<typeof Animated.View>['style'];
}

/** The height below the status bar, in points. */
const HEIGHT = 96;

/** The background of the search field for events. */
export function EventSearchHeader({ type = 'zozira', style }: Props) {
  const { primary } = useContext(ThemeContext).theme.colors;
  const height = useSafeAreaInsets().top + HEIGHT;
  return (
    <Animated.View
      style={[styles.header, { height }, type === 'standard' && { backgroundColor: primary }, style]}
    >
      <HeaderWave tintColor={type === 'zozira' ? undefined : primary} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ header: { position: 'absolute', top: 0, left: 0, right: 0 } });
