import { countPendingRequests } from './todaysItems';

test.each([
  [{}, 1],
  [{ attendeeAppointmentStatus: 'Tentative' }, 1],
  [{ attendeeAppointmentStatus: 'CONFIRMED' }, 0],
  [{ isRequester: true }, 0],
  [{ endTime: '2030-05-01T08:00:00.000Z' }, 0],
])('an appointment request with %j counts as %i pending', (changes, expected) => {
  const request = {
    attendeeAppointmentStatus: 'PENDING',
    isRequester: false,
    endTime: '2030-05-01T10:00:00.000Z',
  };
  expect(countPendingRequests([{ ...request, ...changes }], new Date('2030-05-01T09:00:00.000Z'))).toBe(
    expected,
  );
});
