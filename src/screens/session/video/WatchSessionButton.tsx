import { View } from 'react-native';
import { ButtonSize } from '@/components/buttons/buttonStyles';
import { IconButton } from '@/components/buttons/IconButton';
import { useThemedStyles } from '@/components/useThemedStyles';
import { useGrowingHeight } from '@/components/video/useGrowingHeight';
import { useLocale } from '@/localization/LocaleContext';
import type { TextKey } from '@/localization/textKey';
import type { AppTheme } from '@/theme';

const HEIGHT = 55;

const themedStyles = ({ colors, text }: AppTheme) =>
  ({
    row: { overflow: 'hidden', backgroundColor: colors.container },
    button: { width: '100%', height: HEIGHT, alignItems: 'center', justifyContent: 'center' },
    label: { ...text.h4, fontWeight: '700' },
  }) as const;

interface Props {
  onPress: () => void;
  loading: boolean;
  labelKey?: TextKey;
  testId?: string;
}

export function WatchSessionButton({
  onPress,
  loading,
  labelKey = 'SessionVideos-SessionDetails-WatchNowButton',
  testId = 'session-details-live-streaming-watch-now',
}: Props) {
  const { translate } = useLocale();
  const styles = useThemedStyles(themedStyles);
  const height = useGrowingHeight(HEIGHT);
  return (
    <View style={[styles.row, { height }]}>
      <IconButton
        size={ButtonSize.LARGE}
        iconName="videos"
        label={translate(labelKey)}
        loading={loading}
        onPress={onPress}
        style={styles.button}
        textCustomStyle={styles.label}
        testID={testId}
      />
    </View>
  );
}
