import { setMockTTLOverrides } from '@/account/authManager';
import { GET_CURRENT_USER_DATA } from '@/graphql/operations/users';
import { NavigationActions } from '@/navigation/navigationActions';
import { PubNubManager } from '@/replication/announcements/pubNubManager';
import { setUpPhone } from '@/testing/setUpPhone';
import { ada, createTestEvent } from '../../../../sandbox/testEvent';
import { onNotificationScreenHandler } from './onNotificationScreenHandler';

const event = createTestEvent();
const phone = setUpPhone(event);

afterEach(() => {
  jest.restoreAllMocks();
  setMockTTLOverrides({});
});

test.each([
  ['returns an error', { status: 503 }],
  ['does not respond', { delay: 12_000 }],
])(
  'a link opens within seconds, and sooner in the list, even if renewing the login fails, because the service %s',
  async (_, fault) => {
    setMockTTLOverrides({ bearerTokenTTL: 0 });
    await phone.logIn(ada);
    await phone.execute(GET_CURRENT_USER_DATA, { eventId: event.id });
    phone.sandbox.faults.set('login', fault);
    const open = jest.spyOn(NavigationActions, 'openSpeakerDetail').mockReturnValue();

    const link = {
      eventId: event.id,
      environment: event.environment,
      notificationId: 'news',
      channelName: 'notif_event.ada',
      contentType: 'LinkedPage',
      content: { type: 'Speakers', id: 'grace' },
    } as const;
    const follow = async (isClickedFromPush: boolean) => {
      const start = Date.now();
      const tapped = { ...link, isClickedFromPush };
      await onNotificationScreenHandler(phone.client, new PubNubManager(phone.client), tapped, () => true);
      return Date.now() - start;
    };
    expect(await follow(false)).toBeLessThan(2_500);
    expect(await follow(true)).toBeLessThan(8_000);
    expect(open).toHaveBeenCalledTimes(2);
  },
);
