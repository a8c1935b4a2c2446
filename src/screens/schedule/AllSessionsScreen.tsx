import type { FlashListRef } from '@shopify/flash-list';
import { useCallback, useMemo } from 'react';
import { StyleSheet, Text } from 'react-native';
import { CollapsibleFlatList } from '@/components/collapsible/CollapsibleFlatList';
import { useNavigation, useScrollToTopRef } from '@/components/navigationAccessors';
import { LoadedScreen } from '@/components/screen/LoadedScreen';
import { LoadingState } from '@/components/spinners/LoadingState';
import { EmptyStateFull } from '@/components/states/EmptyStateFull';
import { useThemedStyles } from '@/components/useThemedStyles';
import { useEventContext } from '@/database/eventContext';
import { GET_SESSION_PAGE } from '@/graphql/operations/sessions';
import { useLocale } from '@/localization/localeContext';
import { eventScreenRoutes } from '@/navigation/routes';
import { useEventReplicationStateMachine } from '@/replication/eventStateMachine';
import type { ResultOf } from '@/services/gql';
import { toLoadable } from '@/services/loadable';
import { withAccessCheck } from '@/shared/gates/withAccessCheck';
import { usePaginatedData } from '@/shared/refetch/usePaginatedData';
import { useRefetch } from '@/shared/refetch/useRefetch';
import { toDayRows } from '@/shared/sessions/dayRows';
import { SessionRow } from '@/shared/sessions/SessionRow';
import type { Session } from '@/shared/sessions/session';
import { TimezoneBanner } from '@/shared/timezone/TimezoneBanner';
import type { AppTheme } from '@/theme';

type SessionPage = ResultOf<typeof GET_SESSION_PAGE>;

const PAGE_SIZE = 50;
const DAY = { weekday: 'long', month: 'long', day: 'numeric' } as const;

const pageOf = (data: SessionPage | undefined) => {
  const page = data?.event?.sessionsPaginated;
  return page && { paginatedData: page.sessions, pageInfo: page.pageInfo };
};

const withSessions = ({ event }: SessionPage, sessions: Session[]): SessionPage => ({
  event: event && { ...event, sessionsPaginated: { ...event.sessionsPaginated, sessions } },
});

const themedStyles = ({ colors, text }: AppTheme) =>
  StyleSheet.create({
    day: { ...text.h5, color: colors.fontBase, paddingHorizontal: 16, paddingTop: 20, paddingBottom: 8 },
  });

/** Every session that this person may see, by its start. */
function AllSessions() {
  const { eventId } = useEventContext();
  const { translate, formatDate, locale } = useLocale();
  const { navigate, isFocused } = useNavigation();
  const list = useScrollToTopRef<FlashListRef<(typeof rows)[number]>>();
  const themed = useThemedStyles(themedStyles);
  const { data, paginatedData, error, refetch, refetchAllPages, getNextPage } = usePaginatedData({
    query: GET_SESSION_PAGE,
    variables: { eventId, locale, limit: PAGE_SIZE },
    getValueFromObject: pageOf,
    setValue: withSessions,
  });
  useRefetch(refetchAllPages);
  const { machine, isTransitioning } = useEventReplicationStateMachine(eventId);
  const isFirstDownload = isTransitioning && machine.data.isIncomplete;

  const rows = useMemo(
    () => toDayRows(paginatedData, (startTime) => formatDate(startTime, DAY)),
    [paginatedData, formatDate],
  );
  const open = useCallback(
    (sessionId: string) => navigate(eventScreenRoutes.SessionDetail.name, { sessionId }),
    [navigate],
  );

  return (
    <LoadedScreen
      state={toLoadable({ data, error, refetch }, () => rows)}
      title={translate('Schedule-AllSessions-Title')}
    >
      {(dayRows, bindings) => (
        <CollapsibleFlatList
          {...bindings}
          ref={list}
          data={dayRows}
          keyExtractor={({ key }) => key}
          getItemType={({ kind }) => kind}
          // Hidden behind another screen, a list has no height and is always at its end.
          onEndReached={() => isFocused() && getNextPage()}
          ListHeaderComponent={<TimezoneBanner />}
          ListEmptyComponent={
            isFirstDownload ? (
              <LoadingState />
            ) : (
              <EmptyStateFull
                title={translate('Schedule-AllSessions-Empty-Header')}
                subtitle={translate('Schedule-AllSessions-Empty-Body')}
              />
            )
          }
          renderItem={({ item }) =>
            item.kind === 'day' ? (
              <Text role="heading" style={themed.day}>
                {item.key}
              </Text>
            ) : (
              <SessionRow session={item.session} onPress={open} />
            )
          }
        />
      )}
    </LoadedScreen>
  );
}

export const AllSessionsScreen = withAccessCheck(AllSessions, 'LockedSchedule');
