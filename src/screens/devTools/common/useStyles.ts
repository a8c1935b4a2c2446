/*
 * Derives the tools' shared styles from the current theme and offers them through the `useStyles`
 * hook. The background colour and the theme are returned beside the style sheet, for component
 * props that take a plain colour and for text variants laid over `plain`.
 */
import { StyleSheet } from 'react-native';
import { useThemedStyles } from '@/components/useThemedStyles';
import type { AppTheme } from '@/theme';

function build(theme: AppTheme) {
  const { primary, platform } = theme.colors;
  // These are spread first in the styles below, so that the colours and margins written after them
  // win over the theme's values.
  const { body2, h4 } = theme.text;
  const backgroundColor = platform.background2;
  // The thinnest line the device can draw, which is less than 1 on dense screens.
  const hairline = StyleSheet.hairlineWidth;
  const styles = StyleSheet.create({
    screenContainer: { flexGrow: 1, backgroundColor, marginHorizontal: 5, padding: 10 },
    switchContainer: { flexDirection: 'row', justifyContent: 'space-between', gap: 10, marginBottom: 10 },
    switchLabel: { ...body2, color: primary, marginBottom: 10, flex: 1 },
    optionContainer: { marginBottom: 20, paddingTop: 10, borderTopWidth: hairline },
    header: { ...h4, color: primary, marginBottom: 10 },
    accessTokenListContainer: { marginBottom: 15, borderBottomWidth: hairline, borderColor: primary },
    accessTokenListItemContainer: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      borderTopWidth: hairline,
      borderColor: primary,
      paddingHorizontal: 5,
      paddingVertical: 10,
    },
    accessTokenListItemButton: { marginLeft: 10 },
    sectionContainer: { paddingVertical: 15, borderBottomWidth: hairline, borderColor: primary },
    body: { ...body2, color: primary, marginBottom: 10 },
    /** Readable on the tools' light background with every event's theme. */
    plain: { ...body2, color: platform.onLight },
  });
  return { backgroundColor, theme, styles };
}

/**
 * `build` is a module-level function, so the hook receives the same one on every render.
 */
export const useStyles = () => useThemedStyles(build);
