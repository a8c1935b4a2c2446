import { type ComponentProps, useContext } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ThemeContext } from '@/theme';
import { HeaderWave } from '../backdrops';

interface Props {
  /** "zozira" is our own wave and "standard" a band in the brand's color; any other is a wave in that color. */
  type?: string;
  style?: ComponentProps<typeof Animated.View>['style'];
}

/** Below the status bar. */
const HEIGHT = 96;

/** What stands behind the directory's search field. */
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
