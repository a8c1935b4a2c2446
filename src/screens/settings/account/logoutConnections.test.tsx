import '@/testing/webSocket';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { useEffect } from 'react';
import { AuthManager } from '@/account/authManager';
import { getRetiredPubNubConfigs } from '@/database/announcements/pubNubConfigs';
import { getStrandedDevices } from '@/database/announcements/strandedDevices';
import { EventVisibility } from '@/graphql/enums/events';
import { setNetworkState } from '@/platform/network/networkState.node';
import { followAnnouncements } from '@/replication/announcements/followAnnouncements';
import { setEventRecord } from '@/replication/eventRecords';
import { PubNubProvider, usePubNub } from '@/shared/announcements/PubNubProvider';
import { useChatService } from '@/shared/messaging/StreamClientContext';
import { useAttendeeMessaging } from '@/shared/messaging/useAttendeeMessaging';
import { setUpPhone } from '@/testing/setUpPhone';
import { endTimers } from '@/testing/timers';
import { ALL_SERVICES } from '../../../../sandbox/faults';
import { channelsOf } from '../../../../sandbox/services/announcements/channels';
import { ada, createTestEvent } from '../../../../sandbox/testEvent';
import { SettingsScreen } from '../SettingsScreen';
import { settingsTestIds } from '../testIds';

const event = createTestEvent();
Object.assign(event.documents.find(({ type }) => type === 'EventAppConfig') ?? {}, {
  features: { MESSAGING: { isEnabled: true } },
});
const { id: eventId, environment } = event;
const phone = setUpPhone(event, ada);
// The chat client never clears the timer with which it waits for its socket.
afterAll(endTimers);

let chat: ReturnType<typeof useAttendeeMessaging>;

/** The settings as in an open event: with a connected chat, subscribed announcements and allowed push messages. */
function ConnectedSettings() {
  const { pubNubManager } = usePubNub();
  chat = useAttendeeMessaging(useChatService());
  useEffect(() => {
    if (!pubNubManager) return;
    pubNubManager.deviceToken = { token: 'phone' };
    return followAnnouncements(pubNubManager, { eventId, environment });
  }, [pubNubManager]);
  return <SettingsScreen />;
}

const report = async (path: string) => (await fetch(`${phone.sandbox.url}/control/${path}`)).json();

const expectServicesToKnow = (attendeeId?: string) =>
  waitFor(async () => {
    const channels = channelsOf(event, attendeeId);
    expect(await report('chat/connected')).toHaveLength(attendeeId ? 1 : 0);
    expect(await report('announcements/devices')).toEqual({ phone: channels });
    expect(await report('announcements/grants')).toContainEqual(channels);
    if (attendeeId) return;
    expect(await report('announcements/grants')).not.toContainEqual(channelsOf(event, ada.id));
    expect([...(await getRetiredPubNubConfigs()), ...(await getStrandedDevices())]).toEqual([]);
  });

async function setOnline(isInternetReachable: boolean): Promise<void> {
  if (isInternetReachable) phone.sandbox.faults.restoreAll();
  else phone.sandbox.faults.set(ALL_SERVICES, { cut: true });
  await act(async () => setNetworkState({ isInternetReachable }));
}

async function logOut(): Promise<void> {
  fireEvent.press(await screen.findByTestId(settingsTestIds.LOGOUT));
  fireEvent.press(screen.getByTestId('confirmation-modal-button-1'));
  await waitFor(() => expect(screen.queryAllByText(/^Log out/).length).toBe(0));
  expect(await AuthManager.getInstance().getAllAccessTokens()).toEqual([]);
}

beforeEach(async () => {
  const settings = { loginRequired: false, visibility: EventVisibility.PublicUnlocked };
  await phone.context.eventDatabase.updateDocument('EventMobileSettings', eventId, settings);
  await setEventRecord(phone.client, environment, eventId, {
    downloadStatus: 'DOWNLOADED',
    accessCodeVerified: true,
  });
  await phone.renderScreen(
    () => (
      <PubNubProvider>
        <ConnectedSettings />
      </PubNubProvider>
    ),
    { route: 'SettingsScreen' },
  );
  await expectServicesToKnow(ada.id);
  await waitFor(() => expect(chat.client).toBeDefined());
});

test.each<[string, () => unknown]>([
  ['online', () => undefined],
  ['offline', () => setOnline(false)],
  [
    'offline, with a key that expires meanwhile,',
    async () => {
      await setOnline(false);
      await fetch(`${phone.sandbox.url}/control/announcements/expireKeys`, { method: 'POST', body: '{}' });
    },
  ],
  ['while the announcement service fails', () => phone.sandbox.faults.set('announcements', { status: 500 })],
  ['while no service is reached', () => phone.sandbox.faults.set(ALL_SERVICES, { cut: true })],
])(
  'a logout %s disconnects the chat, and removes the push channels and the key as soon as possible',
  async (_, disturb) => {
    const { client } = chat;
    await disturb();
    await logOut();
    expect(chat.client).toBeUndefined();
    // Without a user, the chat client doesn't reconnect when the network returns.
    expect(client?.userID).toBeUndefined();

    await setOnline(true);
    await expectServicesToKnow();
  },
);
