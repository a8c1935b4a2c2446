/*
 * Renders a full-width row of an optional icon, the texts and an optional button, for use between
 * other content. Unlike in `EmptyStateFull`, nothing is announced, and all styles come from the
 * theme through `rowStyles`.
 */
import { View } from 'react-native';
import type { AppTheme } from '@/theme';
import { ContainedButton } from '../buttons/ContainedButton';
import { Icon, type IconName } from '../icons/Icon';
import { OptionalText } from '../OptionalText';
import { injectTestId } from '../testIds';
import { useThemedStyles } from '../useThemedStyles';
import type { EmptyStateFullProps } from './EmptyStateFull';

interface Props {
  /**
   * Without an icon, the texts grow into its space.
   */
  iconName?: IconName;
  title?: string;
  subtitle: string;
  /**
   * Only `label` and `onPress` are read; `size` has no effect here either.
   */
  action?: EmptyStateFullProps['action'];
  /**
   * Has a default, so the parts always get IDs with this prefix.
   */
  testID?: string;
}

/**
 * The base width of 170 for `texts` decides when the button wraps. In a row 320 wide, the padding
 * leaves 280, and icon, gap and texts take 35 + 16 + 170 = 221. After another gap of 16, only 43
 * remain, so a wider button moves to the next line, where `flex-end` aligns it to the right.
 */
const rowStyles = ({ colors, text }: AppTheme) =>
  ({
    // On narrow screens, the button wraps below the texts instead of squeezing them.
    row: {
      width: '100%',
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'flex-end',
      gap: 16,
      paddingVertical: 24,
      paddingLeft: 24,
      paddingRight: 16,
      backgroundColor: colors.container,
    },
    icon: { width: 35, height: 35, tintColor: colors.fontSoft },
    texts: { flexGrow: 1, flexBasis: 170, gap: 4 },
    title: { ...text.body1, color: colors.fontBase },
    subtitle: { ...text.body2, color: colors.fontSoft },
  }) as const;

/** Fills a section of a screen whose content is missing or locked. */
export function EmptyStateInline({
  iconName,
  title,
  subtitle,
  action,
  testID = 'empty-state-inline',
}: Props) {
  const styles = useThemedStyles(rowStyles);
  return (
    <View {...injectTestId(testID)} style={styles.row}>
      {iconName ? (
        <Icon {...injectTestId(`${testID}-icon`)} name={iconName} aria-label="icon" style={styles.icon} />
      ) : null}
      <View style={styles.texts}>
        <OptionalText
          role="heading"
          testID={`${testID}-title`}
          maxFontSizeMultiplier={1.5}
          style={styles.title}
        >
          {title}
        </OptionalText>
        <OptionalText testID={`${testID}-subtitle`} maxFontSizeMultiplier={1.5} style={styles.subtitle}>
          {subtitle}
        </OptionalText>
      </View>
      {action && (
        <ContainedButton label={action.label} onPress={action.onPress} testID={`${testID}-action-button`} />
      )}
    </View>
  );
}
