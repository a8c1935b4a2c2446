import { getEventRecord, setEventRecord } from '@/replication/eventRecords';
import { setUpPhone } from '@/testing/setUpPhone';
import { createTestEvent } from '../../../sandbox/testEvent';
import { isAccessCodeValid } from './accessCode';

const event = createTestEvent({ access: { isLoginRequired: false, accessCode: 'MOCHA' } });
const { environment, id } = event;
const phone = setUpPhone(event);

beforeEach(() => setEventRecord(phone.client, environment, id, { accessCode: '' }));

test.each([
  ['the event’s own code', ' MOCHA ', id, 'MOCHA'],
  ['a word of the event’s title', 'Society', id, ''],
  ['the code of another event', 'MOCHA', 'other', ''],
])('only the event’s own access code is accepted and saved: %s', async (_case, code, eventId, kept) => {
  expect(await isAccessCodeValid(phone.client, environment, eventId, code)).toBe(kept !== '');
  expect(await getEventRecord(phone.client, environment, eventId)).toMatchObject({ accessCode: kept });
});
