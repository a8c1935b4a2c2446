import { useState } from 'react';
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

export interface ScheduleListProps extends Pick<ListProps, 'ref' | 'style' | 'onEndReached' | 'testID'> {
  data?: readonly ScheduleSection[];
  listHeader?: ListProps['ListHeaderComponent'];
  listFooter?: ListProps['ListFooterComponent'];
  onSessionCardPress?: (id: string) => void;
  onAppointmentCardPress?: (name: string, id: string, appointmentType?: string) => void;
  sectionHeaders?: boolean;
  /** With false, a section's day stands in the margin of its rows instead of above them. */
  useTopHeader?: boolean;
  /** Hides every pill, and every button that adds or removes. */
  hideEnrollment?: boolean;
  addOrRemoveSessionForCurrentUser?: (session: SessionSummary) => Promise<unknown>;
  isSessionStreaming?: (id: string) => boolean;
}

const NO_SECTIONS: ScheduleSection[] = [];
const VIEWABILITY = { itemVisiblePercentThreshold: 28 };

const keyOf = ({ id }: ScheduleRow) => JSON.stringify(id);

function Separator() {
  return <ItemSeparator style={useStylesContext().styles.lists.session.itemSeparator} />;
}

const DaySeparator = () => <ItemSeparator />;

/** Sessions and appointments by day. It starts below its screen's header, where the days stick. */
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
  const look = useStylesContext().styles.lists.default;
  const ground = { backgroundColor: look.item.container.backgroundColor };
  const [visibleTitles, setVisibleTitles] = useState<string>();

  const renderItem: ListProps['renderItem'] = ({ item, index }) => {
    const { id, header, isBucketDay, locationName: location } = item;
    const name = item.name ?? '';
    const row = {
      name,
      location,
      header,
      isBucketDay,
      startTime: item.startTime ?? '',
      endTime: item.endTime ?? '',
    };
    if (isAppointment(item)) {
      return (
        <AppointmentListCard
          {...row}
          key={id}
          id={`item-${id}`}
          status={item.attendeeAppointmentStatus ?? ''}
          onPress={() => onAppointmentCardPress?.(name, id, item.appointmentType ?? undefined)}
          testID={`appointment-${index}`}
        />
      );
    }
    return (
      <SessionListItem
        {...row}
        id={id}
        track={item.categoryName}
        isInSchedule={Boolean(item.isInSchedule)}
        enrollmentPermissions={item.enrollmentPermissions}
        hideEnrollment={hideEnrollment}
        showStreamingNow={isSessionStreaming?.(id)}
        onPress={onSessionCardPress}
        addOrRemoveSession={() => {
          Keyboard.dismiss();
          return addOrRemoveSessionForCurrentUser?.(item);
        }}
      />
    );
  };

  const renderSectionHeader: ListProps['renderSectionHeader'] = ({ section: { title } }) =>
    useTopHeader ? (
      <TopHeader time={title} />
    ) : (
      <View {...injectTestId(scheduleListTestIds.SECTION_HEADER)} style={look.header}>
        {(visibleTitles?.includes(title) ?? true) && <LeftHeader time={title} isBucketDay style={ground} />}
      </View>
    );

  // As one text, so that the list is drawn again only when another day comes or goes.
  const recordTitles = (sections: ScheduleSection[]) =>
    setVisibleTitles([...new Set(sections.map(({ title }) => title))].join() || undefined);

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
        onViewableSectionsChanged={useTopHeader ? undefined : recordTitles}
        style={[ground, style]}
        {...others}
      />
    </LightSurfaceThemeProvider>
  );
}
