/*
 * Provides the banners for the stages before and after an event, and a spacer for the title area.
 * Each banner carries a static headerProps with its height, next to the component that it
 * describes, so the height can be known without rendering the banner. A style key lets the caller
 * choose the styles for the stage.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { scaleWithFontSize } from '../device/scaleWithFontSize';
import { TimerBanner } from '../headerParts/TimerBanner';
import { injectTestId } from '../testIds';

/**
 * A start that has long passed puts the countdown in its running state at once, which is why the
 * message for the time before the start can be empty.
 */
const EPOCH = new Date(0).toISOString();

/**
 * Shared by the banner and its headerProps, so that the two heights cannot drift apart.
 */
const COUNTDOWN_HEIGHT = 104;

interface TimerSectionProps {
  eventStartTime: string;
  /** A fixed time to use instead of the current one. */
  currentTime?: Date;
  /** The countdown ends when the event starts, so `hasReachedEnd` turns true at that time. */
  onStateChange?: (hasReachedStart: boolean, hasReachedEnd: boolean) => void;
  styleOverrideKey?: string;
}

/** Counts down to the event's start. */
export function TimerSection({
  eventStartTime,
  currentTime,
  onStateChange,
  styleOverrideKey,
}: TimerSectionProps) {
  const { translate } = useLocale();
  const { curtain } = useStylesContext(styleOverrideKey).styles.navigation.eventGuideHeader;
  return (
    <TimerBanner
      startDateTime={EPOCH}
      endDateTime={eventStartTime}
      currentDateTime={currentTime?.toISOString()}
      priorHeaderMessage=""
      duringHeaderMessage={translate('Home-Timer')}
      expiredHeaderMessage={translate('Home-EventEnded')}
      backgroundColor={curtain.backgroundColor}
      onStateChange={onStateChange}
      height={COUNTDOWN_HEIGHT}
    />
  );
}
// A function, so the font scale is applied when the height is asked for and not once when the
// module loads.
TimerSection.headerProps = { height: () => scaleWithFontSize(COUNTDOWN_HEIGHT) };

export function EventEndedSection({ styleOverrideKey }: { styleOverrideKey?: string }) {
  const { translate } = useLocale();
  const { styles } = useStylesContext(styleOverrideKey);
  const { eventHasEndedContainer, eventHasEndedText } = styles.navigation.header;
  return (
    <View style={eventHasEndedContainer}>
      <Text maxFontSizeMultiplier={2} style={eventHasEndedText}>
        {translate('Home-Navigation-EventHasEnded')}
      </Text>
    </View>
  );
}
// A plain number that does not grow with the font size; the text above limits its own growth to a
// factor of two.
EventEndedSection.headerProps = { height: 64 };

/** The space below a title for a picture that overlaps the header's edge. */
export const TitleSection = memo(function TitleSection({
  hasHeaderImage = false,
  testID = 'event-guide-title',
}: {
  hasHeaderImage?: boolean;
  testID?: string;
}) {
  // Without a header image the style is false, which React Native ignores, so the view adds no
  // margin.
  return <View {...injectTestId(testID)} style={hasHeaderImage && styles.underImage} />;
});

const styles = StyleSheet.create({
  underImage: { marginTop: 62 },
});
