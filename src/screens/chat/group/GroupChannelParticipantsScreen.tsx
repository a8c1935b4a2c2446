import { MoodThemeProvider } from '@/components/blocks/BlockThemeProvider';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { GET_ATTENDEES_ONLINE } from '@/graphql/operations/attendeeDirectory';
import { NavigationActions } from '@/navigation/navigationActions';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { toLoadable } from '@/services/loadable';
import { useChatUser } from '../useChatUser';
import { GroupChannelParticipantsScreenView } from './GroupChannelParticipantsScreenView';

/** The members of a group conversation. */
export function GroupChannelParticipantsScreen() {
  const { attendeeIds = [] } = useNavigationParams('GroupChannelParticipants');
  const { eventId } = useEventContext();
  const { attendeeId, hasConnections } = useChatUser();
  const skip = !attendeeId || attendeeIds.length === 0;
  const query = useQuery(GET_ATTENDEES_ONLINE, {
    variables: { criteria: { attendeeIds: [...attendeeIds] } },
    fetchPolicy: 'cache-and-network',
    skip,
  });

  return (
    <MoodThemeProvider>
      <GroupChannelParticipantsScreenView
        participants={
          skip ? { is: 'ready', value: [] } : toLoadable(query, (data) => data.searchAttendees?.data ?? [])
        }
        isAttendeeConnectionsEnabled={hasConnections}
        onClose={() => NavigationActions.goBack()}
        onPressItem={(id) => {
          NavigationActions.goBack();
          NavigationActions.openAttendeeDetail(eventId, id);
        }}
      />
    </MoodThemeProvider>
  );
}
