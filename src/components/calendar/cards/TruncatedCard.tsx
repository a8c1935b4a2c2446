/*
 * Draws a small pressable card that stands for items without a place of their own. It shows how
 * many there are, or an arrow if there is no number to show, and leaves the response to a press to
 * the caller. Size and position come entirely from `containerStyles`.
 */
import { Pressable, StyleSheet } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { type AppTheme, useStylesContext } from '@/theme';
import { Icon } from '../../icons/Icon';
import { injectTestId } from '../../testIds';
import { useThemedStyles } from '../../useThemedStyles';
import type { CardBox } from '../dayGeometry';
import { calendarTestIds } from '../testIds';
import { Content } from './Content';

interface Props {
  /**
   * With 3, the card shows the translated count. With 0, it shows the arrow.
   */
  excessItemCount: number;
  onPress: () => void;
  containerStyles: CardBox;
}

/**
 * The count and the arrow share the theme's action color, so either one marks the card as
 * something to press.
 */
const markStyles = ({ colors, text }: AppTheme) =>
  ({
    count: { ...text.caption2, fontSize: 10, fontWeight: '800', lineHeight: 15, color: colors.action },
    arrow: { width: 16, height: 16, tintColor: colors.action },
  }) as const;

/** A card for the items that don't fit beside the others. */
export function TruncatedCard({ excessItemCount, onPress, containerStyles }: Props) {
  // Borrowed from the session cards, so this card looks and reacts like its neighbors.
  const { active, inactive } = useStylesContext().styles.cards.schedule.session;
  const { count, arrow } = useThemedStyles(markStyles);
  const { translate } = useLocale();
  // The styles are a function of the press state, so no state hook is needed. `active` or
  // `inactive` comes last and wins over the box where both set the same property. The label
  // describes the card for screen readers whether it shows a count or an arrow.
  return (
    <Pressable
      {...injectTestId(calendarTestIds.TRUNCATED_CARD)}
      role="button"
      aria-label={translate('ScheduleCard-Truncated-Accessibility')}
      onPress={onPress}
      style={({ pressed }) => [containerStyles, styles.card, pressed ? active : inactive]}
    >
      {excessItemCount > 0 ? (
        <Content
          text={translate('ScheduleCard-Truncated-ExcessItemCount', { excessItemCount })}
          style={count}
        />
      ) : (
        <Icon name="forward_medium" style={arrow} />
      )}
    </Pressable>
  );
}

/**
 * Centers the count or the arrow in both directions, whatever size the box has.
 */
const styles = StyleSheet.create({ card: { alignItems: 'center', justifyContent: 'center' } });
