/*
 * Puts an icon and a translated text side by side, both in the action color of the light theme.
 * The row brings its own space of 4 points below, so content that follows needs no top margin.
 */
import { useContext } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { ThemeContext } from '@/theme';
import { LightSurfaceThemeProvider } from '../blocks/BlockThemeProvider';
import { Icon } from '../icons/Icon';
import { injectTestId } from '../testIds';

/**
 * Kept apart from `StreamingNowText` because the color must be read below
 * `LightSurfaceThemeProvider`. Read one level up, it would be the action color of the surrounding
 * theme.
 */
function Content() {
  const { translate } = useLocale();
  const color = useContext(ThemeContext).theme.colors.action;
  return (
    <>
      <Icon name="videos" color={color} style={styles.icon} />
      <Text style={[styles.text, { color }]}>{translate('SessionVideo-SessionDetail-StreamingNowText')}</Text>
    </>
  );
}

/** Marks a session as streaming now. The theme is always light, like the cards and rows that contain the mark. */
export function StreamingNowText({ testID = 'session-detail-streaming-now-text' }: { testID?: string }) {
  return (
    <View {...injectTestId(testID)} style={styles.row}>
      <LightSurfaceThemeProvider>
        <Content />
      </LightSurfaceThemeProvider>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4, marginBottom: 4 },
  icon: { width: 16, height: 16 },
  text: { fontSize: 13, fontWeight: '600', flexShrink: 1 },
});
