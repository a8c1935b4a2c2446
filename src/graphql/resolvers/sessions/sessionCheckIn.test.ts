import { gql } from '@apollo/client';
import { openOnTestPhone, type TestPhone } from '@/testing/testPhone';
import { checkInCode } from '../../../../sandbox/services/checkIn';
import { ada, createTestEvent, testSession } from '../../../../sandbox/testEvent';
import { sessionResolverDefinition } from './session';

const event = createTestEvent();
const { id: eventId } = event;
event.documents.push({ ...testSession('tasting'), displayOnAgenda: true, isIncluded: true });

let phone: TestPhone;

beforeAll(async () => {
  phone = await openOnTestPhone(event);
  await phone.logIn(ada);
});

afterAll(() => phone.switchOff());

const CHECK_IN = gql`
  query updateSessionCheckIn {
    updateSessionCheckIn(
      eventId: $eventId
      sessionId: "tasting"
      attendeeId: "ada"
      accessCode: $accessCode
    ) @client
  }
`;

test("a check-in needs the code of the session's room, and is shown at once", async () => {
  const checkIn = async (accessCode: string) =>
    (await phone.execute<{ updateSessionCheckIn: object }>(CHECK_IN, { eventId, accessCode }))
      .updateSessionCheckIn;
  const entry = () => phone.context.eventDatabase.getDocument('AttendeeSchedule', 'tasting/ada');

  expect(await checkIn('wrong')).toEqual({ success: false, message: '', isInvalidLoginCode: true });
  expect(await entry()).toBeUndefined();

  expect(await checkIn(checkInCode('tasting'))).toEqual({ success: true, message: 'User checked in' });
  expect(await entry()).toMatchObject({
    sessionId: 'tasting',
    attendeeId: 'ada',
    inviteeSessionStatus: 'REGISTERED',
    participant: true,
  });
  const shown = sessionResolverDefinition.readFromCache(phone.client, 'Session:tasting');
  expect(shown).toMatchObject({ participant: true, isInSchedule: true });

  expect(await checkIn(checkInCode('tasting'))).toMatchObject({
    success: true,
    message: 'User already checked in',
  });

  phone.sandbox.faults.set('check-in', { status: 500, times: 1 });
  await expect(checkIn('1234')).rejects.toMatchObject({ statusCode: 500 });
  // Some servers send an empty response as HTML, which must count as a success.
  phone.sandbox.faults.set('check-in', { body: '', times: 1 });
  expect(await checkIn('1234')).toMatchObject({ success: true });
});
