/*
 * Renders an event as a card with its picture, name, group, dates and place, and with details that
 * can be opened. Whether the details are collapsed is the card's only state of its own apart from
 * the press effect; a press on an expandable card and the toggle button both flip it. When opened
 * details have been laid out, the accessibility focus moves to them. Props that the card doesn't
 * take out by name are gathered as the address, which feeds the short location, the details and
 * the decision whether there is anything to expand.
 */
import { type ReactNode, useRef, useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { usePressed } from '../buttons/usePressed';
import { Collapsible } from '../collapsible/Collapsible';
import { setAccessibilityFocus } from '../device/accessibilityFocus';
import { Icon } from '../icons/Icon';
import { injectTestId } from '../testIds';
import { HtmlStrippedText } from '../truncatedText/HtmlStrippedText';
import {
  Address,
  BrandedAppEventCardFooter,
  EVENT_CARD_MAX_FONT_SCALE,
  EVENT_CARD_TEST_ID,
  EventPicture,
  ExpandToggle,
  useEventCardStyles,
} from './eventCardParts';
import {
  formatAddress,
  formatDateRange,
  formatShortLocation,
  formatSpokenDateRange,
  type VenueAddress,
} from './eventTexts';

export interface EventCardProps extends VenueAddress {
  name?: string;
  group?: string;
  startDate?: string;
  endDate?: string;
  /**
   * Required, because the day of an instant depends on it: 23:30 UTC on March 5 is already March 6
   * in Berlin.
   */
  timezone: string;
  /** May contain HTML. */
  description?: string;
  /** The URL of the event's picture. */
  icon?: string;
  /**
   * Shown in a polite live region, so that a change, such as from `DownloadButton` to
   * `DownloadingButton`, can be announced where the platform supports it.
   */
  actionButton?: ReactNode;
  /** Only called if the card has no details to expand. */
  onPress?: () => void;
  /**
   * Selects the footer. A branded app gets a row that can also hold a delete button; other apps
   * get just the toggle, and only if the card is expandable.
   */
  isBrandedApp?: boolean;
  /**
   * Has an effect only together with `isBrandedApp`.
   */
  brandedDeleteButton?: ReactNode;
  testID?: string;
}

/** The card of an event that can be downloaded. Its address and description are collapsed at first. */
export function EventCard({
  name,
  group,
  startDate,
  endDate,
  timezone,
  description,
  icon,
  actionButton,
  onPress,
  isBrandedApp = false,
  brandedDeleteButton,
  testID = EVENT_CARD_TEST_ID,
  ...address
}: EventCardProps) {
  const look = useEventCardStyles();
  const { translate } = useLocale();
  const { isPressed, pressHandlers } = usePressed();
  // Lives as long as the mounted card. If a list unmounts the card while scrolling, it is
  // collapsed again when it comes back.
  const [isCollapsed, setCollapsed] = useState(true);
  // Points at the view inside `Collapsible`, which is an accessible element only while expanded
  // and can take the focus then.
  const details = useRef<View>(null);

  // Called when the details have a height, because screen readers skip invisible elements.
  const focusDetails = () => {
    // Without this check, a layout reported for collapsed details would move the focus to content
    // that nobody can see.
    if (!isCollapsed) setAccessibilityFocus(details);
  };

  // Relies on `formatAddress` returning `undefined` and not an empty list, which would count as
  // true. A city alone is enough to make the card expandable.
  const isExpandable = Boolean(formatAddress(address) || description);
  // The short form, such as "Austin, TX". It is not `address.location`, the name of the venue,
  // which appears only in the details.
  const location = formatShortLocation(address);
  const withLocation = (dates: string) =>
    location ? translate('EventSearch-DateAndLocation', { dates, location }) : dates;
  // Goes to whichever footer is shown, so that its button and a press on the card change the same
  // state.
  const toggle = { testID, isCollapsed, setCollapsed };
  const secondary = [look.secondaryText.base, look.secondaryText.card];

  return (
    // Not a button for screen readers and keyboards, because they could not reach the buttons inside it.
    <Pressable
      accessible={false}
      tabIndex={-1}
      onPress={!isExpandable && onPress ? onPress : () => setCollapsed(!isCollapsed)}
      {...pressHandlers}
      style={[
        look.container,
        !isExpandable && !isBrandedApp && look.containerStatic,
        isPressed && look.containerActive,
      ]}
      {...injectTestId(testID)}
    >
      <View style={look.primaryContent}>
        <EventPicture icon={icon} style={look.eventIcon} testID={testID} />
        <View style={[look.textContainer.base, look.textContainer.card]}>
          <Text
            numberOfLines={2}
            maxFontSizeMultiplier={EVENT_CARD_MAX_FONT_SCALE}
            style={[look.name.base, look.name.card]}
            {...injectTestId(`${testID}-event-name`)}
          >
            {name}
          </Text>
          {group ? (
            <Text
              numberOfLines={1}
              maxFontSizeMultiplier={EVENT_CARD_MAX_FONT_SCALE}
              style={secondary}
              {...injectTestId(`${testID}-group`)}
            >
              {group}
            </Text>
          ) : null}
          <Text
            numberOfLines={1}
            maxFontSizeMultiplier={EVENT_CARD_MAX_FONT_SCALE}
            aria-label={withLocation(formatSpokenDateRange(startDate, endDate, timezone))}
            style={secondary}
            {...injectTestId(`${testID}-date-and-location`)}
          >
            {withLocation(formatDateRange(startDate, endDate, timezone))}
          </Text>
        </View>
        <View aria-live="polite" style={look.buttons}>
          {actionButton}
        </View>
      </View>
      <Collapsible isCollapsed={isCollapsed} onLayout={focusDetails}>
        <View ref={details} accessible={!isCollapsed}>
          <Address {...address} />
          {description ? (
            <View style={look.innerContent}>
              <Icon name="info_small" color={look.icon.tintColor} style={look.icon} />
              <HtmlStrippedText
                text={description}
                numberOfLines={20}
                style={[look.secondaryText.base, look.addressTextContainer]}
                {...injectTestId(`${testID}-description`)}
              />
            </View>
          ) : null}
        </View>
      </Collapsible>
      {isBrandedApp ? (
        <BrandedAppEventCardFooter
          {...toggle}
          isExpandable={isExpandable}
          deleteButton={brandedDeleteButton}
        />
      ) : (
        isExpandable && <ExpandToggle {...toggle} />
      )}
    </Pressable>
  );
}
