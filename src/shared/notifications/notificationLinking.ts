import type { ApolloClient } from '@apollo/client';
import { AuthManager } from '@/account/authManager';
import { getEventAccess } from '@/graphql/eventAccess';
import { NavigationActions } from '@/navigation/navigationActions';
import { waitForNavigation } from '@/navigation/navigationRef';
import type { TappedNotification } from '@/navigation/routeParams';
import { getAttendee } from '@/replication/announcements/getAttendee';
import {
  isAnnouncementChannelName,
  isPushPublicChannelName,
} from '@/services/announcements/announcementChannels';
import { askForLogin } from '../login/askForLogin';
import { leadsToSurvey } from './tappedNotification';

/** A login that expires sooner could end before the notification's page has opened. */
const MIN_REMAINING_LOGIN_S = 10;

const openHandler = (tapped: TappedNotification) =>
  NavigationActions.openNotificationClickHandlerScreen(tapped.environment, tapped.eventId, tapped);

export function openAfterLogin(tapped: TappedNotification): void {
  askForLogin(tapped.environment, tapped.eventId, () => openHandler(tapped));
}

async function hasValidLogin(client: ApolloClient, { environment, eventId }: TappedNotification) {
  if (!(await getAttendee(client, environment, eventId, 'onPressNotification'))) return false;
  const token = await AuthManager.getInstance().getAccessToken(eventId, environment);
  return !!token && token.loginExpires > Date.now() / 1000 + MIN_REMAINING_LOGIN_S;
}

/** Opens a pressed notification in its event, after a login if needed. Any other open event is closed. */
export async function onPressNotification(client: ApolloClient, tapped: TappedNotification): Promise<void> {
  const { environment, eventId, channelName } = tapped;
  // If the press has started the app, the navigation isn't ready yet.
  await waitForNavigation();
  const { isDownloaded } = await getEventAccess(client, environment, eventId);
  if (!isDownloaded) return NavigationActions.exitEvent();
  const isForEverybody =
    isAnnouncementChannelName(channelName) && isPushPublicChannelName(channelName) && !leadsToSurvey(tapped);
  if (isForEverybody || (await hasValidLogin(client, tapped))) openHandler(tapped);
  else openAfterLogin(tapped);
}
