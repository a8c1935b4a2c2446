import { openOnTestPhone, type TestPhone } from '@/testing/testPhone';
import { ada, createTestEvent } from '../../../../sandbox/testEvent';
import { GET_RANDOM_ATTENDEE_IMAGES } from '../../operations/attendees';

const event = createTestEvent();
const { id: eventId } = event;

let phone: TestPhone;

beforeAll(async () => {
  phone = await openOnTestPhone(event);
  await phone.logIn(ada);
});

afterAll(() => phone.switchOff());

test('images are returned as data URLs, without those that no longer exist', async () => {
  const { url } = phone.sandbox;
  event.attendees.push(
    { ...ada, id: 'a', visibility: 'Public', profilePicture: `${url}/pictures/portraits/a.png?size=1` },
    { ...ada, id: 'b', visibility: 'Public', profilePicture: `${url}/gone.png` },
  );

  expect(await phone.execute(GET_RANDOM_ATTENDEE_IMAGES, { eventId })).toEqual({
    randomAttendeeImages: [expect.stringMatching(/^data:image\/jpeg;base64,[\w+/]{100,}=*$/)],
  });

  phone.sandbox.faults.set('graphql', { cut: true });
  expect(await phone.execute(GET_RANDOM_ATTENDEE_IMAGES, { eventId })).toEqual({
    randomAttendeeImages: null,
  });
  phone.sandbox.faults.restoreAll();
});
