import { sandbox } from '../e2e/support/sandbox';
import { FERNLIGHT_ID, fernlightId } from '../sandbox/events/fernlight/forum';
import { programme } from '../sandbox/events/fernlight/programme';
import { setUpApp } from './support/app';
import { openEvent, openTab } from './support/flows';
import { phone } from './support/phone';
import { findByLabelText, findByTestId, findByText, press } from './support/screen';

const app = setUpApp({ isAppium: true });

const channelName = `notif_production_${FERNLIGHT_ID.replaceAll('-', '')}.public`;
const linkedContent = JSON.stringify({
  contentType: 'LinkedPage',
  content: { type: 'Sessions', id: fernlightId('session', 'busNetwork') },
});

/** Ends the app, and starts it again by a press on a push message that links to a session. */
function startByPush(changes: object): Promise<void> {
  const event = { entityId: FERNLIGHT_ID, environment: 'production', channelName };
  const data = { ...event, isPush: 'true', linkedContent, ...changes };
  const request =
    phone.system === 'ios'
      ? { content: {}, trigger: { type: 'push', payload: data } }
      : { content: { data }, trigger: { type: 'push' } };
  return app.restart({ notification: { request } });
}

test('a push message that starts the app opens its session, not the last event’s guide', async () => {
  await openEvent('Fernlight Forum');
  await findByText('Featured Sessions');
  await startByPush({ id: 'moved', message: 'The talk has moved.' });
  await findByText(programme.busNetwork.description);
});

test('the pressed push message is in the list of announcements, marked as read', async () => {
  await openTab('profile');
  await press('Announcements');
  await findByLabelText(/^(?!unread).*The talk has moved/s);
});

test('a push message that has been withdrawn opens the list of announcements', async () => {
  await sandbox.withdrawAllAnnouncements();
  await startByPush({ id: fernlightId('announcement', 'keynote') });
  await findByTestId('announcement-view');
});

test('a private push message asks a visitor to log in', async () => {
  await startByPush({ id: 'private', channelName: channelName.replace('public', 'nora') });
  await findByLabelText('First name, required');
});
