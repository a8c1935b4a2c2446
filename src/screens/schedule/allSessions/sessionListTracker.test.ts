import { getEventContext } from '@/database/eventDatabase';
import { openDemoEvent, removeDemoEvent } from '@/testing/testDatabase';
import { createTestEvent } from '../../../../sandbox/testEvent';
import { createSessionListTracker } from './sessionListTracker';

test('a translated list of sessions is read again only if one is new, deleted, renamed or rescheduled', async () => {
  const template = createTestEvent();
  const event = createTestEvent({
    documents: [
      ...template.documents,
      { type: 'EventLocale', id: 'en', cultureCode: 'en-US', isDefault: true },
      { type: 'EventLocale', id: 'de', cultureCode: 'de-DE' },
      {
        type: 'EventTranslation',
        id: `${template.id}/de-DE`,
        'de-DE': { opening: { name: 'Eröffnung' } },
      },
    ],
  });
  await openDemoEvent(event);
  const { eventDatabase } = await getEventContext(event.environment, event.id);
  const startTime = '2030-05-01T12:00:00.000Z';
  const stored = ['opening', 'tasting', 'brewing', 'farewell'].map((id) => ({ id, name: id, startTime }));
  for (const session of stored) await eventDatabase.saveDocument('Session', session.id, session);
  const { remember, hasMoved } = createSessionListTracker(eventDatabase, 'de-DE');
  remember([...stored, { id: 'opening', name: 'Eröffnung', startTime }]);

  await eventDatabase.updateDocument('Session', 'opening', { locationName: 'Hall 2' });
  await eventDatabase.updateDocument('Session', 'tasting', { startTime: '2030-05-02T12:00:00.000Z' });
  await eventDatabase.updateDocument('Session', 'brewing', { name: 'A brew' });
  await eventDatabase.deleteDocument('Session', 'farewell');

  const ids = [...stored.map(({ id }) => id), 'new'];
  expect(await Promise.all(ids.map(hasMoved))).toEqual([false, true, true, true, true]);
  await removeDemoEvent(eventDatabase);
});
