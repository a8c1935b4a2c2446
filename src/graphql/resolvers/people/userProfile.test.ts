import { gql } from '@apollo/client';
import { openOnTestPhone, type TestPhone } from '@/testing/testPhone';
import { ada, createTestEvent } from '../../../../sandbox/testEvent';

const event = createTestEvent();
const { id: eventId } = event;

let phone: TestPhone;

beforeAll(async () => {
  phone = await openOnTestPhone(event);
  await phone.logIn(ada);
});

afterAll(() => phone.switchOff());

const PROFILE = gql`
  query getUserProfile { userProfile(eventId: $eventId, locale: "en-US") @client { firstName visibility } }
`;

const UPDATE_PROFILE = gql`
  query updateUserProfile {
    updateUserProfile(eventId: $eventId, input: $input, locale: "en-US") @client { company visibility }
  }
`;

test('attendees can read and change their own profile', async () => {
  expect(await phone.execute(PROFILE, { eventId })).toMatchObject({
    userProfile: { firstName: 'Ada', visibility: 0 },
  });

  const input = { company: 'Tea Party', visibility: 1 };
  expect(await phone.execute(UPDATE_PROFILE, { eventId, input })).toMatchObject({ updateUserProfile: input });

  expect(ada).toMatchObject({ company: 'Tea Party', visibility: 'Public' });
  expect(await phone.execute(PROFILE, { eventId })).toMatchObject({ userProfile: { visibility: 1 } });
});
