import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { ThemeContext } from '@/theme';
import { useBlockContext } from '../blocks/BlockContext';

const BARS = [
  { width: '100%', height: 308, marginTop: 56, borderRadius: 8 },
  { width: '100%', height: 24, marginTop: 48, borderRadius: 4 },
  { width: '50%', height: 24, marginTop: 8, borderRadius: 4 },
  { width: '100%', height: 8, marginTop: 24, borderRadius: 4 },
  { width: '75%', height: 8, marginTop: 12, borderRadius: 4 },
] as const;

/** Skeleton of the community screen's first block: a picture, two headings, two lines and a button. */
export function CommunityPlaceholder({ headerBindings }: { headerBindings?: { headerHeight?: number } }) {
  const { colors } = useContext(ThemeContext).theme;
  const color = useBlockContext().blockColorKey ? colors.container : colors.platform.disabled;
  return (
    <View aria-hidden style={[styles.column, { marginTop: headerBindings?.headerHeight }]}>
      {BARS.map((bar) => (
        <View key={bar.marginTop} style={[bar, { backgroundColor: color }]} />
      ))}
      <View style={[styles.button, { borderColor: color }]}>
        <View style={[styles.label, { backgroundColor: color }]} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignSelf: 'center', width: '100%', maxWidth: 375, paddingHorizontal: 24 },
  button: {
    width: 215,
    height: 40,
    marginTop: 36,
    marginBottom: 56,
    borderWidth: 2,
    borderRadius: 8,
    justifyContent: 'center',
  },
  label: { height: 8, marginHorizontal: 24, borderRadius: 4 },
});
