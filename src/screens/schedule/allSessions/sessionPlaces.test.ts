import { getEventContext } from '@/database/eventDatabase';
import { openDemoEvent, removeDemoEvent } from '@/testing/testDatabase';
import { createTestEvent } from '../../../../sandbox/testEvent';
import { createSessionPlaces } from './sessionPlaces';

test('only sessions that are new, gone or elsewhere have the list read anew', async () => {
  const event = createTestEvent();
  await openDemoEvent(event);
  const { eventDatabase } = await getEventContext(event.environment, event.id);
  const startTime = '2030-05-01T12:00:00.000Z';
  const listed = ['opening', 'tasting', 'brewing', 'farewell'].map((id) => ({ id, name: id, startTime }));
  for (const session of listed) await eventDatabase.saveDocument('Session', session.id, session);
  const { remember, hasMoved } = createSessionPlaces(eventDatabase);
  remember(listed);

  await eventDatabase.updateDocument('Session', 'opening', { locationName: 'Hall 2' });
  await eventDatabase.updateDocument('Session', 'tasting', { startTime: '2030-05-02T12:00:00.000Z' });
  await eventDatabase.updateDocument('Session', 'brewing', { name: 'A brew' });
  await eventDatabase.deleteDocument('Session', 'farewell');

  const ids = [...listed.map(({ id }) => id), 'new'];
  expect(await Promise.all(ids.map(hasMoved))).toEqual([false, true, true, true, true]);
  await removeDemoEvent(eventDatabase);
});
