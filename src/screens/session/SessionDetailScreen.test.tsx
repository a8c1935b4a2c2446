import { fireEvent, screen } from '@testing-library/react-native';
import { setUpPhone } from '@/testing/setUpPhone';
import { ada, createTestEvent, testSession } from '../../../sandbox/testEvent';
import { SessionDetailScreen } from './SessionDetailScreen';

const event = createTestEvent();
event.documents.push({ ...testSession('opening'), displayOnAgenda: true, isIncluded: true });
const phone = setUpPhone(event);

const open = (sessionId: string) =>
  phone.show(SessionDetailScreen, { route: 'SessionDetail', params: { sessionId } });

test('shows the session, and follows its document', async () => {
  await open('opening');
  expect(await screen.findByText('Session opening')).toBeOnTheScreen();
  await phone.context.eventDatabase.updateDocument('Session', 'opening', { name: 'Welcome' });
  expect(await screen.findByText('Welcome')).toBeOnTheScreen();
});

test('says so when there is no such session', async () => {
  await open('cancelled');
  expect(await screen.findByText(/no longer available/)).toBeOnTheScreen();
});

test('tells a failed query as a failure, and tries again', async () => {
  const reading = jest
    .spyOn(phone.context.eventDatabase, 'query')
    .mockRejectedValue(new Error('disk I/O error'));
  await open('opening');
  const retry = await screen.findByText('Try again');
  reading.mockRestore();
  fireEvent.press(retry);
  expect(await screen.findByText('Session opening')).toBeOnTheScreen();
});

test('is closed to visitors where the event locks its schedule', async () => {
  await phone.context.eventDatabase.updateDocument('EventAppConfig', event.id, {
    settings: { isScheduleLoginRequired: true },
  });
  await open('opening');
  expect(await screen.findByText('You must log in to view this content.')).toBeOnTheScreen();

  screen.unmount();
  await phone.logIn(ada);
  await open('opening');
  expect(await screen.findByText('Session opening')).toBeOnTheScreen();
});
