import { useContext } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useLocale } from '@/localization/localeContext';
import { ThemeContext } from '@/theme';
import { Icon } from '../icons/Icon';
import { injectTestId } from '../testIds';

export function StreamingNowText({ testID = 'session-detail-streaming-now-text' }: { testID?: string }) {
  const { translate } = useLocale();
  const color = useContext(ThemeContext).theme.colors.secondary;
  return (
    <View {...injectTestId(testID)} style={styles.row}>
      <Icon name="videos" color={color} style={styles.icon} />
      <Text style={[styles.text, { color }]}>{translate('SessionVideo-SessionDetail-StreamingNowText')}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4, marginBottom: 4 },
  icon: { width: 16, height: 16 },
  text: { fontSize: 13, fontWeight: '600', flexShrink: 1 },
});
