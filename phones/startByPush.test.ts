import { screen } from '@testing-library/react-native/pure';
import { Platform } from 'react-native';
import { FERNLIGHT_ID, fernlightId } from '../sandbox/events/fernlight/forum';
import { programme } from '../sandbox/events/fernlight/programme';
import { launch } from './native/notifications';
import { setUpApp, startApp } from './support/app';
import { openEvent, openTab, press, see } from './support/road';
import { sandbox } from './support/sandbox';

const launchOptions = { isAppium: true };
setUpApp(launchOptions);

const channelName = `notif_production_${FERNLIGHT_ID.replaceAll('-', '')}.public`;
const linkedContent = JSON.stringify({
  contentType: 'LinkedPage',
  content: { type: 'Sessions', id: fernlightId('session', 'busNetwork') },
});

/** Ends the app, and starts it again by a press on a push message that links to a session. */
function startByPush(changes: object): void {
  screen.unmount();
  const address = { entityId: FERNLIGHT_ID, environment: 'production', channelName };
  const data = { ...address, isPush: 'true', linkedContent, ...changes };
  const request =
    Platform.OS === 'ios'
      ? { content: {}, trigger: { type: 'push', payload: data } }
      : { content: { data }, trigger: { type: 'push' } };
  launch.response = { notification: { request } };
  startApp(launchOptions);
}

test('a push message that starts the app wins over the last event’s guide, and is kept as read', async () => {
  await openEvent('Fernlight Forum');
  await see('Featured Sessions');
  startByPush({ id: 'moved', message: 'The talk has moved.' });
  await see(programme.busNetwork.description);

  await openTab('profile');
  await press('Announcements');
  await screen.findByLabelText(/^(?!unread).*The talk has moved/s);
});

test('one that was withdrawn meanwhile leads to the list', async () => {
  await sandbox.withdrawAllAnnouncements();
  startByPush({ id: fernlightId('announcement', 'keynote') });
  await screen.findByTestId('announcement-view');
});

test('a private one asks a visitor to log in', async () => {
  startByPush({ id: 'private', channelName: channelName.replace('public', 'nora') });
  await screen.findByLabelText('First name, required');
});
