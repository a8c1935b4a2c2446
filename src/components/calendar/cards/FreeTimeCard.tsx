/*
 * Shows a free time as a card with a title, a time range and, if there are sessions to offer, a
 * button. The height of the box decides the arrangement: nothing at all, one line, centered lines,
 * or lines from the top. Large fonts count as lost height, so the same box can switch to a tighter
 * arrangement. The text color of the button is darkened where the theme's color would be too light
 * for the background.
 */
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { ThemeContext, useStylesContext } from '@/theme';
import { relativeLuminance, withLuminance } from '@/theme/tokens/color';
import { TextButton } from '../../buttons/TextButton';
import { scaleWithFontSize } from '../../device/scaleWithFontSize';
import { injectTestId } from '../../testIds';
import { CARD_HEIGHTS, type CardBox, getCardHeight } from '../dayGeometry';
import { calendarTestIds } from '../testIds';
import { CALENDAR_CARD_MAX_FONT_SCALE, Content } from './Content';

interface Props<Session> {
  startTime: string;
  endTime: string;
  /**
   * Empty until sessions are known, and the button is then left out.
   */
  availableSessions?: readonly Session[];
  onPress?: (startTime: string, endTime: string, availableSessions: readonly Session[]) => void;
  containerStyles: CardBox;
  testID?: string;
}

const TIME = { hour: 'numeric', minute: 'numeric', timeZoneName: 'short' } as const;

/** Themes choose their action color for white. On the calendar's grey, the color is readable up to this luminance. */
const MAX_ACTION_LUMINANCE = 0.16;

/**
 * A color with a luminance of 0.3 is brought down to 0.16, while one with 0.1 is returned
 * unchanged.
 */
const deepen = (color: string) =>
  relativeLuminance(color) > MAX_ACTION_LUMINANCE ? withLuminance(color, MAX_ACTION_LUMINANCE) : color;

/** Free time in the day, with a button that leads to sessions to fill it. */
export function FreeTimeCard<Session>({
  startTime,
  endTime,
  availableSessions = [],
  onPress,
  containerStyles,
  testID = calendarTestIds.FREE_TIME_CARD,
}: Props<Session>) {
  const { container, label, button } = useStylesContext().styles.cards.schedule.freeTime;
  const { action } = useContext(ThemeContext).theme.colors;
  const { translate, formatTimeRange } = useLocale();
  const { height } = containerStyles;
  // Judged by the real height, before fonts are considered. The hooks stand above this return, so
  // their order stays the same when a card grows or shrinks.
  if (getCardHeight(height) === CARD_HEIGHTS.EXTRA_SMALL_HEIGHT) return null;

  // Divides by the font factor, for which the cards allow at most 1.5. At that factor, a height of
  // 90 has room for as much text as 60 would at normal size.
  const room = getCardHeight(height / scaleWithFontSize(1, CALENDAR_CARD_MAX_FONT_SCALE));
  const isLarge = room === CARD_HEIGHTS.LARGE_HEIGHT;
  // The smallest class can still occur here: the box passed the check above, but large fonts
  // shrank its room. It then gets one line instead of disappearing.
  const isOneLine = room === CARD_HEIGHTS.SMALL_HEIGHT || room === CARD_HEIGHTS.EXTRA_SMALL_HEIGHT;
  // Later styles win, so `tight` removes the bottom margin of the label except in a large card.
  const text = [label, !isLarge && styles.tight];
  return (
    <View
      {...injectTestId(testID)}
      style={[container, containerStyles, isLarge ? styles.top : styles.middle, isOneLine && styles.line]}
    >
      <Content
        text={translate('Schedule-MySchedule-FreeTime-Text')}
        style={[text, isOneLine && styles.shrinking]}
        testID={`${testID}-title`}
      />
      <Content text={formatTimeRange(startTime, endTime, TIME)} style={text} testID={`${testID}-range`} />
      {onPress && availableSessions.length > 0 && (
        <TextButton
          size="medium"
          label={translate('Schedule-MySchedule-FreeTime-ActionText')}
          maxFontSizeMultiplier={CALENDAR_CARD_MAX_FONT_SCALE}
          onPress={() => onPress(startTime, endTime, availableSessions)}
          textColor={deepen(action)}
          style={button}
          testID={`${testID}-action`}
        />
      )}
    </View>
  );
}

/**
 * On one line, `shrinking` lets the title give way, so that the time range next to it keeps its
 * width.
 */
const styles = StyleSheet.create({
  top: { paddingTop: 54 },
  middle: { justifyContent: 'center' },
  line: { flexDirection: 'row', gap: 4, paddingHorizontal: 4 },
  tight: { marginBottom: 0 },
  shrinking: { flexShrink: 1 },
});
