import { useContext } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ThemeContext } from '@/theme';
import { resolveTestId } from '../testIds';

const STRIPE = 3;
const GAP = 5;

interface Props {
  isConfirmed: boolean;
  /** The height that the stripes have to fill, in points. */
  containerHeight?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/**
 * The bar at the edge of an appointment's card. It is solid if the appointment is confirmed, and striped otherwise.
 */
export function AppointmentStatusBar({ isConfirmed, containerHeight = Number.NaN, style, testID }: Props) {
  const fill = { backgroundColor: useContext(ThemeContext).theme.colors.action };
  if (isConfirmed) {
    return (
      <View {...resolveTestId({ testID }, '-confirmed')} style={[styles.bar, styles.solid, fill, style]} />
    );
  }
  const length = Math.floor(containerHeight / (STRIPE + GAP)) + 2;
  const tops = Array.from({ length }, (_, position) => position * (STRIPE + GAP));
  return (
    <View {...resolveTestId({ testID }, '-notConfirmed')} style={[styles.bar, styles.striped, style]}>
      {tops.map((top) => (
        <View key={top} style={[styles.stripe, fill, { top }]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { width: 6, alignSelf: 'stretch', marginRight: 12, overflow: 'hidden' },
  solid: { opacity: 0.5 },
  striped: { opacity: 0.3 },
  stripe: {
    position: 'absolute',
    left: '-20%',
    width: '150%',
    height: STRIPE,
    transform: [{ rotate: '-35deg' }],
  },
});
