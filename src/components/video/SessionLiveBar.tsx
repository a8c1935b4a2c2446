import { StyleSheet, Text, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import type { AppTheme } from '@/theme';
import { Icon } from '../icons/Icon';
import { useThemedStyles } from '../useThemedStyles';

const themedStyles = ({ colors: { platform }, text }: AppTheme) =>
  ({
    bar: {
      height: 36,
      paddingHorizontal: 16,
      gap: 8,
      flexDirection: 'row',
      alignItems: 'center',
      backgroundColor: platform.background1,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: platform.onLight10Grayscale,
    },
    dot: { width: 9, height: 9, borderRadius: 4.5, backgroundColor: platform.notification },
    live: { ...text.caption1, flex: 1, fontWeight: 'bold', color: platform.onLight },
    eye: { width: 16, height: 12, tintColor: platform.onLight },
    viewers: { ...text.caption1, color: platform.onLight },
  }) as const;

interface Props {
  liveViewers?: number | null;
  showLiveViewerCount?: boolean;
}

export function SessionLiveBar({ liveViewers, showLiveViewerCount }: Props) {
  const { translate } = useLocale();
  const styles = useThemedStyles(themedStyles);
  return (
    <View style={styles.bar}>
      <View style={styles.dot} />
      <Text style={styles.live}>{translate('SessionVideos-Live-Status')}</Text>
      {showLiveViewerCount && (
        <>
          <Icon name="eye" style={styles.eye} />
          {/* There is at least one viewer: the user. */}
          <Text style={styles.viewers}>
            {translate('SessionVideos-Live-Viewers', { liveViewers: liveViewers || 1 })}
          </Text>
        </>
      )}
    </View>
  );
}
