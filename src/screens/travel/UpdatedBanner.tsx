import { Text, View } from 'react-native';
import { FittedLine } from '@/components/headers/FittedLine';
import { injectTestId } from '@/components/testIds';
import { useThemedStyles } from '@/components/useThemedStyles';
import { useLocale } from '@/localization/LocaleContext';
import { type AppTheme, getTextColor } from '@/theme';
import { travelTestIds } from './testIds';

const HEIGHT = 40;

const bannerStyles = (theme: AppTheme) =>
  ({
    banner: { height: HEIGHT, justifyContent: 'center', backgroundColor: theme.colors.primary },
    line: { marginHorizontal: 8 },
    text: { ...theme.text.body2, textAlign: 'center', color: getTextColor(theme, theme.colors.primary) },
  }) as const;

interface Props {
  updatedAt?: number;
}

export function UpdatedBanner({ updatedAt }: Props) {
  const styles = useThemedStyles(bannerStyles);
  const { translate, formatDateTime } = useLocale();
  if (updatedAt === undefined) return null;
  return (
    <View {...injectTestId(travelTestIds.UPDATE_BANNER)} style={styles.banner}>
      <FittedLine style={styles.line}>
        <Text numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.text}>
          {`${translate('TravelDetail-Update-Banner')} ${formatDateTime(updatedAt, 'short')}`}
        </Text>
      </FittedLine>
    </View>
  );
}
UpdatedBanner.headerProps = { height: ({ updatedAt }: Props) => (updatedAt === undefined ? 0 : HEIGHT) };
