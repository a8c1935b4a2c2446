/*
 * Renders a stored event as a row: a pressable area with the event's details, an optional
 * environment chip and a delete button. The delete button is a sibling of the pressable area and
 * not inside it, so that screen readers can reach it separately and a press on it doesn't also
 * open the event. The card changes nothing itself, but reports both kinds of press to its
 * callbacks.
 */
import { Pressable, Text, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { usePressed } from '../buttons/usePressed';
import { Chip } from '../chips/Chip';
import { injectTestId } from '../testIds';
import type { EventCardProps } from './EventCard';
import { DeleteEventButton } from './eventCardButtons';
import { EVENT_CARD_MAX_FONT_SCALE, EventPicture, useEventCardStyles } from './eventCardParts';
import { formatDay } from './eventTexts';

/**
 * `EventList` spreads its items into this card, including fields that aren't picked here, such as
 * `endDate` and `description`. The card ignores those.
 */
interface Props
  extends Pick<EventCardProps, 'name' | 'group' | 'startDate' | 'timezone' | 'location' | 'icon' | 'testID'> {
  onPress?: () => void;
  /**
   * Called as soon as the delete button is pressed. The card asks for no confirmation first.
   */
  onDeletePress: () => void;
  /** The name of the event's environment, which the card shows. */
  environment?: string;
}

/** The card of an event that is stored on the phone. */
export function DownloadedEventCard({
  name: eventName = '',
  group,
  startDate,
  timezone,
  location,
  icon,
  onPress,
  onDeletePress,
  environment,
  testID = 'downloaded-event-card',
}: Props) {
  const look = useEventCardStyles();
  const { translate } = useLocale();
  const { isPressed, pressHandlers } = usePressed();
  // The spoken date has the full name of the month, while the visible text further down has the
  // short one: "March 5, 2024" and "Mar 5, 2024". Both are empty if the start date is missing or
  // invalid.
  const date = formatDay(startDate, timezone, 'MMMM D, YYYY');
  // An empty location counts as missing, so `''` leads to the sentence without a location, just
  // like `undefined`.
  const label = location
    ? translate('EventSearch-EventCardDescription-AccessibilityLabel', { eventName, location, date })
    : translate('EventSearch-EventCardDescription-AccessibilityLabel-NoLocation', { eventName, date });

  return (
    <View style={look.containerDownloaded}>
      <Pressable
        role="button"
        aria-label={label}
        onPress={onPress}
        {...pressHandlers}
        style={[look.container, look.containerStatic, look.primaryContent, isPressed && look.containerActive]}
        {...injectTestId(testID)}
      >
        <EventPicture icon={icon} style={look.eventIconDownloaded} testID={testID} />
        <View style={[look.textContainer.base, look.textContainer.downloaded]}>
          <Text
            numberOfLines={2}
            maxFontSizeMultiplier={EVENT_CARD_MAX_FONT_SCALE}
            style={[look.name.base, look.name.downloaded]}
            {...injectTestId(`${testID}-event-name`)}
          >
            {eventName}
          </Text>
          {group || location ? (
            <Text
              numberOfLines={2}
              maxFontSizeMultiplier={EVENT_CARD_MAX_FONT_SCALE}
              style={[look.secondaryText.base, look.secondaryText.downloaded]}
              {...injectTestId(`${testID}-group-and-location`)}
            >
              {[group, location].filter(Boolean).join('\n')}
            </Text>
          ) : null}
          <Text
            maxFontSizeMultiplier={EVENT_CARD_MAX_FONT_SCALE}
            style={[look.secondaryText.base, look.startDate]}
            {...injectTestId(`${testID}-start-date`)}
          >
            {formatDay(startDate, timezone, 'MMM D, YYYY')}
          </Text>
        </View>
      </Pressable>
      {environment ? <Chip text={environment} additionalStyle={look.environmentChip} /> : null}
      <DeleteEventButton styleKey="deleteIcon" onPress={onDeletePress} testID={testID} />
    </View>
  );
}
