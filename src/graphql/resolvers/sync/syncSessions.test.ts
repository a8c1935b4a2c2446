import { gql } from '@apollo/client';
import { setDefault } from '@/services/settings/configuration';
import { openOnTestPhone, type TestPhone } from '@/testing/testPhone';
import { ada, createTestEvent } from '../../../../sandbox/testEvent';

const event = createTestEvent({ access: { isLoginRequired: false, accessCode: 'LATTE' } });
const { id: eventId, environment } = event;

const USER_SESSION = gql`
  query getUserSyncSession {
    session: userSyncSession(environment: $environment, eventId: $eventId, deviceId: "D1") @client {
      session_id channels
    }
  }
`;

const DEVICE_SESSION = gql`
  query getDeviceSyncSession {
    session: deviceSyncSession(
      environment: $environment
      eventId: $eventId
      isPreview: $isPreview
      deviceId: "D1"
      accessCode: $accessCode
    ) @client {
      session_id channels
    }
  }
`;

interface SessionData {
  session: { session_id: string; channels: { public: string[]; private: string[] } };
}

let phone: TestPhone;

beforeAll(async () => {
  phone = await openOnTestPhone(event);
});

afterAll(() => phone.switchOff());

const askAsDevice = (variables: object) =>
  phone.execute<SessionData>(DEVICE_SESSION, { environment, eventId, isPreview: false, ...variables });

test("an attendee's sync session includes the private channels, except for the profile's", async () => {
  await phone.logIn(ada);

  const { session } = await phone.execute<SessionData>(USER_SESSION, { environment, eventId });

  expect(session.channels).toEqual({
    public: [`production::event::${eventId}`],
    private: ['production::attendee::ada'],
  });
  expect(phone.sandbox.world.syncSessions.find(`SyncGatewaySession=${session.session_id}`)).toBeDefined();
});

test('anonymous users can download the preview, and the event itself with its access code', async () => {
  const preview = await askAsDevice({ isPreview: true });
  expect(preview.session.channels).toEqual({
    public: [`production::event-preview::${eventId}`],
    private: [],
  });

  await expect(askAsDevice({})).rejects.toMatchObject({ statusCode: 400 });
  const download = await askAsDevice({ accessCode: 'latte' });
  expect(download.session.channels.public).toEqual([`production::event::${eventId}`]);
});

test('an organiser who previews the app needs no access code', async () => {
  const { plannerToken } = phone.sandbox.world.logins;
  const preview = { sessionId: 'S1', navigation: { path: `events/${eventId}` }, plannerToken };
  await setDefault(environment, { eventPreviewParamsStr: JSON.stringify(preview) });

  const { session } = await askAsDevice({});

  expect(session.channels.public).toEqual([`production::event::${eventId}`]);
  await setDefault(environment);
});
