import { navigate } from '../navigationRef';
import type { RouteParams } from '../routeParams';
import {
  getNestedScreenParams,
  pushEventScreenByRoute,
  showInOpenEvent,
  stackEventScreen,
} from './openEventScreen';

/** Opens screens about other attendees, messages and discussions. */
export const peopleActions = {
  openAttendees(eventId: string, params?: RouteParams['Attendees']): void {
    pushEventScreenByRoute(eventId, 'Attendees', params);
  },

  openAttendeeDetail(
    eventId: string,
    attendeeId: string,
    didUpdateConnectionCallback?: RouteParams['AttendeeDetail']['didUpdateConnectionCallback'],
  ): void {
    pushEventScreenByRoute(eventId, 'AttendeeDetail', { attendeeId, didUpdateConnectionCallback });
  },

  pushAttendeeDetail(eventId: string, attendeeId: string): void {
    stackEventScreen(eventId, 'AttendeeDetail', { attendeeId });
  },

  pushAttendeeConnections(eventId: string, attendeeId: string): void {
    stackEventScreen(eventId, 'AttendeeConnections', { attendeeId });
  },

  openConnections(eventId: string, params?: RouteParams['Connections']): void {
    pushEventScreenByRoute(eventId, 'Connections', params);
  },

  openConnectionVisibility(
    attendeeData: RouteParams['ConnectionVisibility']['attendeeData'],
    setConnectionToast: RouteParams['ConnectionVisibility']['setConnectionToast'],
  ): void {
    showInOpenEvent(
      getNestedScreenParams(
        'VisibilityNavigator',
        getNestedScreenParams('ConnectionVisibility', { attendeeData, setConnectionToast }),
      ),
    );
  },

  openMessages(): void {
    navigate('Messages');
  },

  openNewMessage(isGroupMessagingOn = false): void {
    navigate(isGroupMessagingOn ? 'NewMessageV2' : 'NewMessage');
  },

  openMessage(eventId: string, params?: RouteParams['MessageDetails']): void {
    pushEventScreenByRoute(eventId, 'MessageDetails', params);
  },

  openGroupChannelParticipants(attendeeIds: readonly string[]): void {
    showInOpenEvent(
      getNestedScreenParams(
        'GroupMessagingChannelPaticipantsNavigator',
        getNestedScreenParams('GroupChannelParticipants', { attendeeIds }),
      ),
    );
  },

  openDiscussions(eventId: string, params?: RouteParams['Discussions']): void {
    pushEventScreenByRoute(eventId, 'Discussions', params);
  },

  openDiscussionsDetails(
    eventId: string,
    screenTitle: string,
    discussionId: string,
    factOrigin?: string,
  ): void {
    pushEventScreenByRoute(eventId, 'DiscussionsDetails', { screenTitle, discussionId, factOrigin });
  },

  openDiscussionThread(
    eventId: string,
    chatClient: RouteParams['ChatThread']['chatClient'],
    channel: RouteParams['ChatThread']['channel'],
    thread: RouteParams['ChatThread']['thread'],
    setThread: RouteParams['ChatThread']['setThread'],
    additionalProps: RouteParams['ChatThread']['additionalProps'],
  ): void {
    pushEventScreenByRoute(eventId, 'ChatThread', {
      chatClient,
      channel,
      thread,
      setThread,
      additionalProps,
    });
  },

  openDiscussionsChatInfo(discussionId: string): void {
    showInOpenEvent(
      getNestedScreenParams(
        'DiscussionsChatNavigator',
        getNestedScreenParams('DiscussionsChatInfo', { discussionId }),
      ),
    );
  },
};
