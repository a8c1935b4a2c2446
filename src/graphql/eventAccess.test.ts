import { openOnTestPhone, type TestPhone } from '@/testing/testPhone';
import { createTestEvent } from '../../sandbox/testEvent';
import { getEventAccess } from './eventAccess';
import { SET_EVENT_RECORD } from './operations/eventRecords';
import type { EventRecordFields } from './resolvers/directory/eventRecord';
import type { EventSearchResult } from './resolvers/directory/eventSearchResult';

const event = createTestEvent();
let phone: TestPhone;

beforeAll(async () => {
  phone = await openOnTestPhone(event);
});

afterAll(() => phone.switchOff());

const found = (isLoginRequired: boolean, isAccessCodeRequired: boolean): Partial<EventRecordFields> => ({
  searchResult: { isLoginRequired, isAccessCodeRequired } as EventSearchResult,
});

test.each<[string, object | null, Partial<EventRecordFields>, { login: boolean; code: boolean }]>([
  ['an unknown event', null, {}, { login: true, code: true }],
  [
    'an open event that only the search has returned',
    null,
    found(false, false),
    { login: false, code: false },
  ],
  ['a closed event that only the search has returned', null, found(true, true), { login: true, code: true }],
  ['an event without a login setting', { visibility: 'public_unlocked' }, {}, { login: true, code: false }],
  [
    'an open event with an outdated search result',
    { loginRequired: null, visibility: 'PUBLIC_UNLOCKED' },
    found(true, true),
    { login: false, code: false },
  ],
  [
    'a hidden event whose access code was entered',
    { loginRequired: false, visibility: 'hidden' },
    { accessCodeVerified: true },
    { login: false, code: false },
  ],
])('required login and access code: %s', async (_name, settings, record, { login, code }) => {
  const { environment, eventId, eventDatabase } = phone.context;
  if (settings)
    await eventDatabase.saveDocument('EventMobileSettings', eventId, { id: eventId, ...settings });
  else await eventDatabase.deleteDocument('EventMobileSettings');
  const eventRecord = { searchResult: null, accessCodeVerified: false, ...record };
  await phone.execute(SET_EVENT_RECORD, { environment, eventId, eventRecord });

  expect(await getEventAccess(phone.client, environment, eventId)).toMatchObject({
    requiresLogin: login,
    accessCodeRequired: code,
    allowAccess: !login && !code,
  });
});
