import { EmptyBody } from '@/components/screen/bodies';
import { LoadedScreen } from '@/components/screen/LoadedScreen';
import { OfflineSnackbar } from '@/components/snackbar/OfflineSnackbar';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { GET_SESSION_DETAIL } from '@/graphql/operations/sessions';
import { useLocale } from '@/localization/localeContext';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { toLoadable } from '@/services/loadable';
import { useIsOffline } from '@/services/network';
import { withAccessCheck } from '@/shared/gates/withAccessCheck';
import { useRefetch } from '@/shared/refetch/useRefetch';
import { SessionDetailView } from './SessionDetailView';
import { listSessionFacts } from './sessionFacts';

function SessionDetail() {
  const { eventId } = useEventContext();
  const { sessionId } = useNavigationParams('SessionDetail');
  const locale = useLocale();
  const isOffline = useIsOffline();
  const query = useQuery(GET_SESSION_DETAIL, {
    variables: { eventId, sessionId },
  });
  useRefetch(query.refetch);
  const state = toLoadable(query, ({ event }) => event?.session);

  return (
    <>
      <LoadedScreen
        state={state}
        title={locale.translate('Schedule-SessionDetail-ScreenTitle')}
        scrollTitle={state.is === 'ready' ? state.value?.name : undefined}
      >
        {(session, bindings) =>
          session ? (
            <SessionDetailView
              {...bindings}
              name={session.name}
              facts={listSessionFacts(session, locale)}
              description={session.richTextDescription || session.description}
            />
          ) : (
            <EmptyBody {...bindings} title={locale.translate('Schedule-SessionDetail-SessionNotAvailable')} />
          )
        }
      </LoadedScreen>
      <OfflineSnackbar visible={isOffline} />
    </>
  );
}

export const SessionDetailScreen = withAccessCheck(SessionDetail);
