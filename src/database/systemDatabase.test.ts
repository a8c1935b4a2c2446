import { systemDatabase } from './systemDatabase';

test('documents of the app, of environments and of events are stored separately', async () => {
  await systemDatabase.open();
  await systemDatabase.saveAppDocument('Environment', '', { environment: 'production' });
  await systemDatabase.saveEnvironmentDocument(
    'DemoEvents',
    'DEMO_EVENT',
    { eventId: 'a', b: 1 },
    true,
    'eu',
  );
  await systemDatabase.saveEnvironmentDocument('DemoEvents', 'DEMO_EVENT', { eventId: 'c' }, true, 'eu');
  await systemDatabase.updateEventTaggedDocument('1', '1', 'EventRecord', { status: 'new' }, 'production');
  await systemDatabase.updateEventTaggedDocument('1', '1', 'EventRecord', { title: 'Fair' }, 'eu');

  expect(systemDatabase.getAppDocId('Environment', '')).toBe('tarnel-app::Environment::');
  expect(await systemDatabase.getAppDocument('Environment', '')).toEqual({
    type: 'Environment',
    environment: 'production',
  });
  expect(await systemDatabase.getEnvironmentDocument('DemoEvents', 'DEMO_EVENT', 'eu')).toEqual({
    type: 'DemoEvents',
    eventId: 'c',
    b: 1,
  });
  expect(await systemDatabase.getDocuments('EventRecord')).toEqual([
    { type: 'EventRecord', event: '1', environment: 'production', status: 'new' },
    { type: 'EventRecord', event: '1', environment: 'eu', title: 'Fair' },
  ]);
});
