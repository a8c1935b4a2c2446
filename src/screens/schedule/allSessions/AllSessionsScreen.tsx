import { type ReactElement, useEffect, useMemo, useState } from 'react';
import { LightSurface } from '@/components/blocks/LightSurface';
import type { SectionListHandle } from '@/components/collapsible/CollapsibleSectionList';
import { useScrollToTopRef } from '@/components/navigationHooks';
import { DelayedPlaceholder } from '@/components/placeholders/DelayedPlaceholder';
import { SessionListPlaceholder } from '@/components/placeholders/sessionPlaceholders';
import { SessionListScreen } from '@/components/scheduleList/SessionListScreen';
import { LoadableBody } from '@/components/screen/LoadableScreen';
import { EmptyStateFull } from '@/components/states/EmptyStateFull';
import { useEventContext } from '@/database/eventContext';
import { GET_SESSIONS } from '@/graphql/operations/sessions';
import { useLocale } from '@/localization/LocaleContext';
import { useEventReplicationStateMachine } from '@/replication/eventStateMachine';
import { filterStrings } from '@/services/lists';
import { SESSION_INTERACTION_ORIGINS } from '@/shared/enrollment/enrollment';
import { usePaginatedData } from '@/shared/refetch/usePaginatedData';
import { withScheduleAccess } from '@/shared/sessions/scheduleAccess';
import { countScheduleFilters, formatScheduleFilters } from '@/shared/sessions/scheduleFilters';
import { formatAllSessionsListData } from '@/shared/sessions/scheduleSections';
import { getValueFromObject, setSessionsPageValue } from '@/shared/sessions/sessionPages';
import { usePagedSessionList } from '@/shared/sessions/useSessionList';
import { TimezoneBanner } from '@/shared/timezone/TimezoneBanner';
import { TrackView } from '@/shared/tracking/screenTime';
import { STYLE_OVERRIDE_CONTEXT_TYPE } from '@/theme';
import { ScheduleFilterBar } from '../filters/ScheduleFilterBar';
import { type FilteredSchedule, useScheduleFilters } from '../filters/useScheduleFilters';
import { createSessionListTracker } from './sessionListTracker';

const PAGE_SIZE = 50;

const timezoneBanner = <TimezoneBanner styleOverrideKey={STYLE_OVERRIDE_CONTEXT_TYPE.ALL_SESSIONS} />;

function useIsFirstDownload(eventId: string): boolean {
  const { machine, isTransitioning } = useEventReplicationStateMachine(eventId);
  return Boolean(isTransitioning && machine.data.isIncomplete);
}

interface FilteredSessionsProps {
  schedule: FilteredSchedule;
  isLoggedIn: boolean;
  skeleton: ReactElement;
}

function FilteredSessions({ schedule, isLoggedIn, skeleton }: FilteredSessionsProps) {
  const { sessionDates, eventStartDate, eventEndDate, timezone } = schedule;
  const { eventId, eventDatabase } = useEventContext();
  const { translate, locale } = useLocale();
  const filters = formatScheduleFilters(schedule.filters, eventStartDate, eventEndDate, timezone);
  const tracker = useMemo(() => createSessionListTracker(eventDatabase, locale), [eventDatabase, locale]);
  const query = usePaginatedData({
    query: GET_SESSIONS,
    documentType: 'Session',
    // With filters, any change to a session can add it to the list or remove it.
    hasMoved: countScheduleFilters(schedule.filters) > 0 ? undefined : tracker.hasMoved,
    variables: { eventId, locale, filters, timezone, limit: PAGE_SIZE, startOfDay: sessionDates[0] },
    getValueFromObject,
    setValue: setSessionsPageValue,
  });
  const { data, error } = query;
  const sessions = data?.event?.sessionsPaginated.sessions;
  useEffect(() => tracker.remember(sessions ?? []), [tracker, sessions]);
  const { list, snackBar } = usePagedSessionList(query, {
    isLoggedIn,
    factOrigin: SESSION_INTERACTION_ORIGINS.ALL_SESSIONS,
  });
  const listRef = useScrollToTopRef<SectionListHandle>();
  const sections = useMemo(
    () => formatAllSessionsListData(sessions, { eventStartDate, eventEndDate }, timezone),
    [sessions, eventStartDate, eventEndDate, timezone],
  );

  const isFirstDownload = useIsFirstDownload(eventId);
  const isEmpty = !sessions?.length;
  const loading = isEmpty && !error && (!data || isFirstDownload);
  const hasDateFilter = filterStrings(schedule.filters.date).length > 0;
  const emptyTexts = error
    ? { title: translate('Generic-ErrorAlert-Header'), subtitle: translate('Generic-ErrorAlert-Body') }
    : {
        title: translate(
          hasDateFilter ? 'Schedule-Filters-Empty-Message' : 'AllSessions-Sessions-NoSessions-Header',
        ),
      };

  return (
    <>
      {(loading || !isEmpty || countScheduleFilters(schedule.filters) > 0) && (
        <ScheduleFilterBar schedule={schedule} loading={loading} />
      )}
      {loading && skeleton}
      {isEmpty && !loading && (
        <EmptyStateFull
          testID="ScheduleScreen-Error"
          illustrationKey="calendar_placeholder"
          {...emptyTexts}
        />
      )}
      {!isEmpty && (
        <SessionListScreen
          // Changed filters mount a new list, which starts at the top.
          key={JSON.stringify(filters)}
          {...list}
          data={sections}
          isScheduleAvailable={sessionDates.length > 0}
          hideEnrollment={Boolean(data?.event?.areAllSessionsIncluded)}
          listHeader={timezoneBanner}
          sectionListRef={listRef}
        />
      )}
      {snackBar}
    </>
  );
}

function AllSessions({ isLoggedIn, isInFront }: { isLoggedIn: boolean; isInFront: boolean }) {
  const [skeleton] = useState(() => (
    <DelayedPlaceholder since={Date.now()}>
      <SessionListPlaceholder />
    </DelayedPlaceholder>
  ));
  const scheduleFilters = useScheduleFilters();
  return (
    <>
      {isInFront && <TrackView fact={{ id: 'all_sessions_viewed' }} />}
      <LoadableBody state={scheduleFilters} headerHeight={0} placeholder={skeleton}>
        {(schedule) => <FilteredSessions schedule={schedule} isLoggedIn={isLoggedIn} skeleton={skeleton} />}
      </LoadableBody>
    </>
  );
}

const GuardedSessions = withScheduleAccess(AllSessions);

/** The list of all sessions that the user may see and that match the filters, sorted by start. */
export function AllSessionsScreen({
  headerHeight,
  activeRoute,
}: {
  headerHeight: number;
  activeRoute: boolean;
}) {
  return (
    <LightSurface style={{ marginTop: headerHeight }}>
      <GuardedSessions isInFront={activeRoute} />
    </LightSurface>
  );
}
