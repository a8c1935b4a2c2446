/*
 * Draws one day as a scrollable timeline with cards beside it. The items first go through
 * `layoutCalendarDay`, which sorts them into three kinds of sections: items with a place, free
 * time, and items that don't fit. The geometry functions then turn each section into a box, and a
 * card is drawn in that box. The free time sections also drive the loading of available sessions,
 * and the item sections feed the automatic scrolling, so the layout must run before both hooks.
 */
import { memo, type Ref, useMemo } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { useStylesContext } from '@/theme';
import { injectTestId } from '../testIds';
import { FreeTimeCard } from './cards/FreeTimeCard';
import { AppointmentCard, SessionCard } from './cards/itemCards';
import { TruncatedCard } from './cards/TruncatedCard';
import {
  getCalendarListStyles,
  getFreeTimeCardStyles,
  getItemCardStyles,
  getMinimumMinutes,
  getTruncatedCardStyles,
} from './dayGeometry';
import {
  type CalendarItem,
  type ItemSection,
  layoutCalendarDay,
  type PlacedItem,
  type TruncatedSection,
} from './dayLayout';
import { Timeline } from './Timeline';
import { calendarTestIds } from './testIds';
import { type CalendarListHandle, isCurrentDay, useCalendarAutoScroll } from './useCalendarAutoScroll';
import { type AvailableSession, type GetSessionsInRange, useFreeTimeSessions } from './useFreeTimeSessions';

interface DayItem extends CalendarItem {
  locationName?: string | null;
  appointmentType?: string | null;
  /**
   * A type or a code is enough to make an item an appointment. Without either, it is drawn as a
   * session.
   */
  appointmentCode?: string | null;
  attendeeAppointmentStatus?: string | null;
}

interface ItemHandlers {
  onItemCardPress: (item: PlacedItem<DayItem>) => void;
  onAppointmentsCardPress?: (name: string, id: string, appointmentType?: string) => void;
}

interface Props extends ItemHandlers {
  /** The day's first and last instant. */
  startTime: string;
  endTime: string;
  timezone: string;
  items: readonly DayItem[];
  /** The current time. */
  indicatorTime?: string;
  freeTimeStart?: string;
  freeTimeEnd?: string;
  /** A time to scroll to. */
  selectedSessionDate?: string | null;
  /**
   * Not read in this component itself. It travels with the other properties to the scrolling hook
   * and to `isCurrentDay`.
   */
  isLastDay?: boolean;
  /**
   * Gets the IDs of the items behind the pressed card, so that the caller can show them elsewhere.
   */
  onTruncatedCardPress: (itemIds: ReadonlySet<string>) => void;
  onFreeTimeCardPress?: (start: string, end: string, availableSessions: readonly AvailableSession[]) => void;
  /** Loads the sessions in a free time. When this function changes, all sessions are loaded again. */
  getSessionsInRange?: GetSessionsInRange;
  ref?: Ref<CalendarListHandle>;
}

/**
 * Memoized, because the list renders again whenever the current time moves. This only helps while
 * the sections and both handlers keep their identity, so callers should pass stable functions.
 */
const ItemCards = memo(function ItemCards({
  sections,
  onItemCardPress,
  onAppointmentsCardPress,
}: ItemHandlers & { sections: readonly ItemSection<DayItem>[] }) {
  const { styles } = useStylesContext();
  const { width } = useWindowDimensions();
  return sections.map((section) => {
    const { item } = section;
    const { id, name, appointmentType } = item;
    // The box depends on the window width as well as on the section, so the cards follow a
    // rotation or a resized window.
    const containerStyles = getItemCardStyles(styles, width, section);
    // A card hides its location for good once the name needs three lines. In another width, it needs a new chance.
    const key = `${id} ${containerStyles.width}`;
    const card = {
      name,
      location: item.locationName,
      startTime: item.itemStartTime,
      endTime: item.itemEndTime,
      containerStyles,
    };
    // `||` treats null, undefined and an empty type alike and goes on to the code. An item with
    // just a code is therefore an appointment too, and its handler gets `undefined` as the type if
    // the type is null.
    return appointmentType || item.appointmentCode ? (
      <AppointmentCard
        key={key}
        {...card}
        status={item.attendeeAppointmentStatus}
        onPress={() => onAppointmentsCardPress?.(name, id, appointmentType ?? undefined)}
      />
    ) : (
      <SessionCard key={key} {...card} onPress={() => onItemCardPress(item)} />
    );
  });
});

/**
 * Cards for the items that don't fit. A crowded day has a hundred such sections, but most are too short for a card
 * and its margin.
 */
const TruncatedCards = memo(function TruncatedCards({
  sections,
  onPress,
}: {
  sections: readonly TruncatedSection[];
  onPress: Props['onTruncatedCardPress'];
}) {
  const { styles } = useStylesContext();
  return sections.map((section) => {
    // The height can come out at zero or below. The expression is then `false`, for which React
    // renders nothing.
    const box = getTruncatedCardStyles(styles, section);
    return (
      box.height > 0 && (
        <TruncatedCard
          key={section.startRowIndex}
          excessItemCount={section.excessItemCount}
          onPress={() => onPress(section.itemIds)}
          containerStyles={box}
        />
      )
    );
  });
});

/**
 * The calendar of one day, with a row for each minute: the hours, the sessions and appointments, and the free time
 * between them.
 */
export function CalendarList(props: Props) {
  const { startTime, endTime, timezone, items, freeTimeStart, freeTimeEnd } = props;
  const { styles } = useStylesContext();
  const { width } = useWindowDimensions();
  // The shortest duration that the layout reckons with follows from the styles, so another theme
  // can change the layout and not just the look.
  const minimumMinutes = getMinimumMinutes(styles);
  // Keeps the section arrays identical between renders, on which the memoized card lists depend.
  // `items` is compared by identity: a caller that builds a new array for each render causes a new
  // layout and new cards every time.
  const { itemSections, freeTimeSections, truncatedSections } = useMemo(
    () => layoutCalendarDay(items, startTime, endTime, minimumMinutes, freeTimeStart, freeTimeEnd),
    [items, startTime, endTime, minimumMinutes, freeTimeStart, freeTimeEnd],
  );
  // Looked up by section ID below. A free time without an entry gets `undefined`, which its card
  // treats as an empty list.
  const availableSessions = useFreeTimeSessions(freeTimeSections, props.getSessionsInRange);
  const scrolling = useCalendarAutoScroll({ ...props, itemSections }, props.ref);

  // The timeline gets the current time only on the current day, and draws no mark otherwise. The
  // truncated cards come last, so they lie on top wherever boxes overlap.
  return (
    <ScrollView
      {...injectTestId(calendarTestIds.SCROLL_VIEW)}
      {...scrolling}
      contentContainerStyle={styles.lists.calendar.container}
    >
      <View>
        <Timeline
          startTime={startTime}
          endTime={endTime}
          timezone={timezone}
          indicatorTime={isCurrentDay(props) ? props.indicatorTime : undefined}
        />
        <View style={getCalendarListStyles(styles, width, startTime, endTime, timezone)}>
          <ItemCards
            sections={itemSections}
            onItemCardPress={props.onItemCardPress}
            onAppointmentsCardPress={props.onAppointmentsCardPress}
          />
          {freeTimeSections.map((section) => (
            <FreeTimeCard
              key={section.id}
              startTime={section.startTime}
              endTime={section.endTime}
              availableSessions={availableSessions.get(section.id)}
              onPress={props.onFreeTimeCardPress}
              containerStyles={getFreeTimeCardStyles(styles, width, section)}
            />
          ))}
          <TruncatedCards sections={truncatedSections} onPress={props.onTruncatedCardPress} />
        </View>
      </View>
    </ScrollView>
  );
}
