import { useContext } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { ScrollToTopGuard } from '@/platform/views/ScrollToTopGuard';
import { getTextColor, ThemeContext } from '@/theme';
import { Icon } from '../icons/Icon';
import { injectTestId } from '../testIds';

interface Props {
  title: string;
  subtitle?: string | null;
  onPress?: () => void;
  /** By default, the texts contrast with the theme's primary color. */
  color?: string;
  testID?: string;
}

/** In a larger font, the two lines would be higher than the header. */
const ONE_LINE = { numberOfLines: 1, maxFontSizeMultiplier: 1.3 };

/** A header's title and subtitle as one button. */
export function ClickableHeaderTitle({
  title,
  subtitle,
  onPress,
  color: chosenColor,
  testID = 'header-clickable-title',
}: Props) {
  const { theme } = useContext(ThemeContext);
  const color = chosenColor ?? getTextColor(theme, theme.colors.primary);
  return (
    <ScrollToTopGuard style={styles.position}>
      <Pressable {...injectTestId(`${testID}-button`)} role="button" onPress={onPress} style={styles.button}>
        <Text
          {...injectTestId(`${testID}-title`)}
          {...ONE_LINE}
          style={[theme.text.h4, styles.fitting, { color }]}
        >
          {title}
        </Text>
        {subtitle ? (
          <View style={[styles.row, styles.fitting]}>
            <Text
              {...injectTestId(`${testID}-subtitle`)}
              {...ONE_LINE}
              style={[theme.text.caption1, styles.subtitle, { color }]}
            >
              {subtitle}
            </Text>
            <Icon name="forward_medium" color={color} style={styles.icon} />
          </View>
        ) : null}
      </Pressable>
    </ScrollToTopGuard>
  );
}

const styles = StyleSheet.create({
  position: { position: 'absolute', top: 0, bottom: 0, left: 52, right: 52 },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  fitting: { maxWidth: '100%' },
  row: { flexDirection: 'row', alignItems: 'center' },
  subtitle: { fontWeight: '400', flexShrink: 1, paddingTop: 5, paddingLeft: 5 },
  icon: { width: 14, height: 14, marginTop: 4 },
});
