/*
 * Shows sessions and appointments in sections by day, with the day either above the rows or in
 * their left margin. Each row is rendered as an appointment card or a memoized session row, and
 * presses are passed to the caller's handlers with the row's own ID. In the margin layout, the
 * list reports which sections are visible, and this state decides which days are drawn in the
 * section headers. The other layout doesn't use that state.
 */
import { memo, useState } from 'react';
import { Keyboard, View } from 'react-native';
import { useStylesContext } from '@/theme';
import { LightSurfaceThemeProvider } from '../blocks/BlockThemeProvider';
import {
  CollapsibleSectionList,
  type CollapsibleSectionListProps,
} from '../collapsible/CollapsibleSectionList';
import { ItemSeparator } from '../contacts/separators';
import { injectTestId } from '../testIds';
import { AppointmentListCard } from './AppointmentListCard';
import { LeftHeader, TopHeader } from './listHeaders';
import { SessionListItem } from './SessionListItem';
import { isAppointment, type ScheduleRow, type ScheduleSection, type SessionSummary } from './scheduleRows';
import { scheduleListTestIds } from './testIds';

type ListProps = CollapsibleSectionListProps<ScheduleRow, ScheduleSection>;

export interface ScheduleListProps
  extends Pick<ListProps, 'ref' | 'style' | 'onEndReached' | 'onEndReachedThreshold' | 'testID'> {
  data?: readonly ScheduleSection[];
  listHeader?: ListProps['ListHeaderComponent'];
  listFooter?: ListProps['ListFooterComponent'];
  onSessionCardPress?: (id: string) => void;
  onAppointmentCardPress?: (name: string, id: string, appointmentType?: string) => void;
  sectionHeaders?: boolean;
  /** Whether a section's day is above its rows. If false, the day is in the left margin of the rows. */
  useTopHeader?: boolean;
  /** Whether to hide the pills of sessions, such as "Full", and the buttons that add and remove sessions. */
  hideEnrollment?: boolean;
  /**
   * The session's button stays hidden until the promise settles, and comes back if it is rejected.
   */
  addOrRemoveSessionForCurrentUser?: (session: SessionSummary) => Promise<unknown>;
  isSessionStreaming?: (id: string) => boolean;
}

/**
 * A constant, so that a list without data gets the same array at every render.
 */
const NO_SECTIONS: ScheduleSection[] = [];
/**
 * Defined outside the component because React Native's lists don't support a viewability
 * configuration that changes after the first render.
 */
const VIEWABILITY = { itemVisiblePercentThreshold: 28 };
/** Width of a sticky day's background, which ends where the status bars of appointments begin. */
const DAY_WIDTH = 50;

/**
 * The ID a becomes the key "a", including the quotes.
 */
const keyOf = ({ id }: ScheduleRow) => JSON.stringify(id);

function Separator() {
  const { styles } = useStylesContext();
  return <ItemSeparator style={styles.lists.session.itemSeparator} />;
}

const DaySeparator = () => <ItemSeparator />;

/**
 * Rows may lack a name or times, which the row components require as strings, so these become
 * empty strings. The location and header are passed on as they are.
 */
const getSharedProps = ({ name, locationName, header, isBucketDay, startTime, endTime }: ScheduleRow) => ({
  name: name ?? '',
  location: locationName,
  header,
  isBucketDay,
  startTime: startTime ?? '',
  endTime: endTime ?? '',
});

/**
 * `ScheduleList` passes both handlers on without wrapping them. A caller that creates new
 * functions at each render therefore makes every session row render again, despite the memo.
 */
interface SessionRowProps {
  session: ScheduleRow;
  hideEnrollment: boolean;
  showStreamingNow?: boolean;
  onPress: ScheduleListProps['onSessionCardPress'];
  addOrRemove: ScheduleListProps['addOrRemoveSessionForCurrentUser'];
}

/** Memoized, so that the row doesn't render again when other sessions change. */
const SessionRow = memo(function SessionRow({ session, addOrRemove, ...others }: SessionRowProps) {
  // The function for the button is created inside the memoized row, so it doesn't count as a
  // changed prop. Creating it in `renderItem` would defeat the memo.
  return (
    <SessionListItem
      {...getSharedProps(session)}
      {...others}
      id={session.id}
      track={session.categoryName}
      isInSchedule={Boolean(session.isInSchedule)}
      enrollmentPermissions={session.enrollmentPermissions}
      addOrRemoveSession={() => {
        Keyboard.dismiss();
        // The promise must be returned, because the row uses it to know when the request has
        // ended. Without a handler the result is undefined.
        return addOrRemove?.(session);
      }}
    />
  );
});

/**
 * A list of sessions and appointments by day. It must start below the screen's header, since the days stick to its top.
 */
export function ScheduleList({
  data = NO_SECTIONS,
  listHeader,
  listFooter,
  onSessionCardPress,
  onAppointmentCardPress,
  sectionHeaders = true,
  useTopHeader = true,
  hideEnrollment = false,
  addOrRemoveSessionForCurrentUser,
  isSessionStreaming,
  style,
  ...others
}: ScheduleListProps) {
  const styles = useStylesContext().styles.lists.default;
  const background = { backgroundColor: styles.item.container.backgroundColor };
  // The titles of the visible sections, joined with commas. Undefined until the list first reports
  // them, and also when it reports none. In both cases the days of all sections are shown.
  const [visibleTitles, setVisibleTitles] = useState<string>();

  const renderItem: ListProps['renderItem'] = ({ item, index }) => {
    const { id, name, attendeeAppointmentStatus, appointmentType } = item;
    // The card calls `onPress` with its own prefixed ID, such as "item-a". The function here
    // ignores that argument and passes the plain ID "a" with the name and type.
    return isAppointment(item) ? (
      <AppointmentListCard
        {...getSharedProps(item)}
        key={id}
        id={`item-${id}`}
        status={attendeeAppointmentStatus ?? ''}
        onPress={() => onAppointmentCardPress?.(name ?? '', id, appointmentType ?? undefined)}
        testID={`appointment-${index}`}
      />
    ) : (
      <SessionRow
        session={item}
        hideEnrollment={hideEnrollment}
        showStreamingNow={isSessionStreaming?.(id)}
        onPress={onSessionCardPress}
        addOrRemove={addOrRemoveSessionForCurrentUser}
      />
    );
  };

  // In the margin layout the outer view is rendered even when its day is hidden, so a section
  // keeps its header element while the visible days change. The day has the list's background
  // color, which covers the rows that scroll beneath it.
  const renderSectionHeader: ListProps['renderSectionHeader'] = ({ section: { title } }) =>
    useTopHeader ? (
      <TopHeader time={title} />
    ) : (
      <View {...injectTestId(scheduleListTestIds.SECTION_HEADER)} style={styles.header}>
        {(visibleTitles?.includes(title) ?? true) && (
          <LeftHeader time={title} isBucketDay style={[background, { width: DAY_WIDTH }]} />
        )}
      </View>
    );

  // Stored as one string, so that the list only renders again when the visible days change.
  const recordTitles = (sections: ScheduleSection[]) =>
    setVisibleTitles([...new Set(sections.map(({ title }) => title))].join() || undefined);

  // The remaining props are spread last, so a caller's `onEndReachedThreshold` replaces the
  // default of 2. `style` is taken out beforehand, since it would otherwise replace the background
  // instead of being added to it. Without section headers, sticking is switched off as well.
  return (
    <LightSurfaceThemeProvider>
      <CollapsibleSectionList
        headerHeight={0}
        sections={data}
        keyExtractor={keyOf}
        renderItem={renderItem}
        renderSectionHeader={sectionHeaders ? renderSectionHeader : undefined}
        stickySectionHeadersEnabled={sectionHeaders}
        ItemSeparatorComponent={Separator}
        SectionSeparatorComponent={useTopHeader ? undefined : DaySeparator}
        ListHeaderComponent={listHeader}
        ListFooterComponent={listFooter}
        onEndReachedThreshold={2}
        viewabilityConfig={VIEWABILITY}
        keyboardDismissMode="on-drag"
        onViewableSectionsChanged={useTopHeader ? undefined : recordTitles}
        style={[background, style]}
        {...others}
      />
    </LightSurfaceThemeProvider>
  );
}
