import { gql } from '@apollo/client';
import { openOnTestPhone, type TestPhone } from '@/testing/testPhone';
import { ada, createTestEvent } from '../../../../sandbox/testEvent';

const event = createTestEvent();
const { id: eventId, environment } = event;

let phone: TestPhone;

beforeAll(async () => {
  phone = await openOnTestPhone(event);
  await phone.logIn(ada);
});

afterAll(() => phone.switchOff());

const ACCESS_CODE = gql`
  query accessCode {
    createOneTimeAccessCode(eventId: $eventId, environment: $environment) @client { oneTimeUseCode }
  }
`;

test('attendees get a one-time code for web pages', async () => {
  expect(await phone.execute(ACCESS_CODE, { eventId, environment })).toMatchObject({
    createOneTimeAccessCode: { oneTimeUseCode: expect.any(String) },
  });
});

const MEETING = gql`
  query meeting { appointmentMeetingInfo(url: $url) @client { meetingSolution meetingUrl } }
`;

test("the URL of a meeting can't be a file on the phone", async () => {
  await expect(phone.execute(MEETING, { url: 'file:///etc/passwd' })).rejects.toThrow('not an HTTP URL');
});
