import { OfflineSnackbar } from '@/components/snackbar/OfflineSnackbar';
import { EmptyStateFull } from '@/components/states/EmptyStateFull';
import { Loaded } from '@/components/states/Loaded';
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

  return (
    <>
      <Loaded state={toLoadable(query, ({ event }) => event?.session)}>
        {(session) =>
          session ? (
            <SessionDetailView
              name={session.name}
              facts={listSessionFacts(session, locale)}
              description={session.richTextDescription || session.description}
            />
          ) : (
            <EmptyStateFull title={locale.translate('Schedule-SessionDetail-SessionNotAvailable')} />
          )
        }
      </Loaded>
      <OfflineSnackbar visible={isOffline} />
    </>
  );
}

export const SessionDetailScreen = withAccessCheck(SessionDetail);
