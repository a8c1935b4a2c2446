/*
 * Finds the meeting behind a link and opens it outside the app. The result of `findMeeting` is the
 * input of `joinMeeting`, which opens one kind of meeting directly and exchanges a one-time code
 * for the other. A failed lookup is logged and returned as `undefined`, whereas `joinMeeting`
 * throws, so its caller has to handle rejections.
 */
import type { ApolloClient } from '@apollo/client';
import { openLink } from '@/components/links/openLink';
import { localGql, type ResultOf } from '@/services/gql';
import { Logger } from '@/services/logging/logger';
import { isWebUrl } from '@/services/urls/webUrls';
import { getMeetingRedirectUrl, getOrigin } from './pageUrls';

const GET_MEETING_INFO = localGql(`
  query getAppointmentMeetingInfo($url: String!) {
    appointmentMeetingInfo(url: $url) @client { meetingSolution meetingUrl }
  }
`);

const CREATE_ACCESS_CODE = localGql(`
  query createOneTimeAccessCode($eventId: ID!, $environment: String!) {
    createOneTimeAccessCode(eventId: $eventId, environment: $environment) @client { oneTimeUseCode }
  }
`);

type Meeting = ResultOf<typeof GET_MEETING_INFO>['appointmentMeetingInfo'];

/**
 * Captures a lowercase UUID after `meetings/`. Whatever follows is ignored, so
 * `/meetings/1b4e28ba-2fa1-11d2-883f-0016d3cca427?x=1` yields just the id.
 */
const MEETING_ID = /meetings\/([\da-f]{8}-[\da-f]{4}-[0-5][\da-f]{3}-[089ab][\da-f]{3}-[\da-f]{12})/;

const logger = new Logger('AppointmentWebViewScreen');

/** Returns the meeting for a URL, or `undefined` if the request fails. */
export async function findMeeting(client: ApolloClient, url: string): Promise<Meeting | undefined> {
  try {
    const { data } = await client.query({
      query: GET_MEETING_INFO,
      variables: { url },
      fetchPolicy: 'no-cache',
    });
    return data?.appointmentMeetingInfo;
  } catch (error) {
    logger.error(`Error while fetch meeting info: ${error}`);
    return undefined;
  }
}

/**
 * Opens a meeting outside the app, unless the user has left the screen by then. Anybody with the meeting's URL can
 * join, so logs contain only its origin.
 */
export async function joinMeeting(
  client: ApolloClient,
  event: { environment: string; eventId: string },
  { meetingSolution, meetingUrl }: Meeting,
  isAwaited: () => boolean,
): Promise<void> {
  if (!isWebUrl(meetingUrl)) throw new Error('The URL of the meeting is not an HTTP URL.');
  // Checks right before opening, because the user may leave while the access code is being
  // requested.
  const open = async (url: string) => {
    if (isAwaited()) await openLink(url);
  };
  if (meetingSolution === 'QVX') return open(meetingUrl);
  if (meetingSolution !== 'AWS_CHIME') {
    logger.error('Unknown meeting solution', { meetingSolution, meetingUrl: getOrigin(meetingUrl) });
    return;
  }

  const meetingId = MEETING_ID.exec(meetingUrl)?.[1];
  if (!meetingId) throw new Error(`could not extract meeting id from url of ${getOrigin(meetingUrl)}`);
  // With `no-cache`, each attempt requests a new code, and none remains in Apollo's cache. A
  // cached code might already be used up.
  const { data } = await client.query({
    query: CREATE_ACCESS_CODE,
    variables: event,
    fetchPolicy: 'no-cache',
  });
  const code = data?.createOneTimeAccessCode.oneTimeUseCode;
  if (!code) throw new Error('meeting code not found');
  await open(getMeetingRedirectUrl(event, meetingId, code));
}
