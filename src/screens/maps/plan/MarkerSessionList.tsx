/*
 * Shows a loadable schedule as a list, or an empty state if it has no sections. The snack bar is a
 * sibling of the loadable content, so it is rendered whatever state the data is in.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { SessionListPlaceholder } from '@/components/placeholders/sessionPlaceholders';
import { ScheduleList, type ScheduleListProps } from '@/components/scheduleList/ScheduleList';
import type { ScheduleSection } from '@/components/scheduleList/scheduleRows';
import { EmptyStateFull } from '@/components/states/EmptyStateFull';
import { LoadableContent } from '@/components/states/LoadableContent';
import { useLocale } from '@/localization/LocaleContext';
import type { Loadable } from '@/services/loadable';
import { useStylesContext } from '@/theme';

interface Props extends ScheduleListProps {
  /**
   * The length that is checked counts sections, not sessions, so only an empty array leads to the
   * empty state. `areAllSessionsIncluded` hides the enrolment in the list.
   */
  sessionsData: Loadable<{ schedule: readonly ScheduleSection[]; areAllSessionsIncluded: boolean }>;
  snackBar: ReactNode;
}

/**
 * The remaining props go to the list first. Those set here follow the spread, so a caller can't
 * override `data`, `style` or the others.
 */
export function MarkerSessionList({ sessionsData, snackBar, ...list }: Props) {
  const { translate } = useLocale();
  const { eventGuide, schedule: scheduleLook } = useStylesContext().styles.screens;
  return (
    <View style={eventGuide.interactiveVenueMap.sessionsStyle}>
      <LoadableContent state={sessionsData} placeholder={<SessionListPlaceholder />}>
        {({ schedule, areAllSessionsIncluded }) =>
          schedule.length > 0 ? (
            <ScheduleList
              {...list}
              data={schedule}
              useTopHeader={false}
              hideEnrollment={areAllSessionsIncluded}
              onEndReachedThreshold={0.1}
              style={scheduleLook.base.list}
            />
          ) : (
            <EmptyStateFull
              illustrationKey="calendar_placeholder"
              subtitle={translate('Schedule-Filters-Empty-Message')}
              testID="marker-SessionList"
            />
          )
        }
      </LoadableContent>
      {snackBar}
    </View>
  );
}
