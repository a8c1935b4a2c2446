/*
 * Renders the list with a single section and row, and checks what the row shows and reports. The
 * tests cover which pill a session gets, how its button behaves while a request is pending, and
 * how appointments are told apart from sessions.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { ScheduleList, type ScheduleListProps } from './ScheduleList';
import type { ScheduleRow } from './scheduleRows';

const DAY = '2030-05-14T00:00:00.000Z';

function showRow(changes: Partial<ScheduleRow>, props?: ScheduleListProps) {
  const row = {
    id: 'a',
    name: 'Opening',
    startTime: '2030-05-14T12:00:00Z',
    endTime: '2030-05-14T13:00:00Z',
  };
  renderWithTheme(<ScheduleList data={[{ title: DAY, data: [{ ...row, ...changes }] }]} {...props} />);
}

// If several flags are set, one pill takes precedence: "Full" over limited seats, but "Required"
// and "Closed" over "Full". A streaming session doesn't show "Ended", and `hideEnrollment` removes
// the fee pill.
test.each<[ScheduleRow['enrollmentPermissions'], ScheduleListProps, string | undefined]>([
  [{ showCapacityFullPill: true, showLimitedSeatsPill: true }, {}, 'Full'],
  [{ showCapacityFullPill: true, showRequiredPill: true }, {}, 'Required'],
  [{ showCapacityFullPill: true, showClosedPill: true }, {}, 'Closed'],
  [{ showCompletedPill: true }, {}, 'Ended'],
  [{ showCompletedPill: true }, { isSessionStreaming: () => true }, undefined],
  [{ showFeePill: true }, { hideEnrollment: true }, undefined],
])('with %j and %j, the pill of a session is %s', async (enrollmentPermissions, props, pill) => {
  showRow({ enrollmentPermissions }, props);
  await screen.findByText('Opening');
  // Without a pill the query returns null and the expression undefined, which is the expected
  // value in those cases.
  expect(screen.queryByTestId('badge1-container-text')?.props.children).toBe(pill);
});

test('a session’s button is hidden while the session is being added, and comes back after a failure', async () => {
  // Holds the reject function of the pending promise once the button is pressed, so that the test
  // decides when the request fails.
  let fail: (error: Error) => void = () => undefined;
  showRow({}, { addOrRemoveSessionForCurrentUser: () => new Promise((_, reject) => (fail = reject)) });
  fireEvent.press(await screen.findByLabelText('Add Opening to schedule'));
  expect(screen.queryByLabelText('Add Opening to schedule')).toBeNull();
  fail(new Error('Refused'));
  expect(await screen.findByLabelText('Add Opening to schedule')).toBeOnTheScreen();
});

test('a row with only an appointment code is an appointment', async () => {
  const onAppointmentCardPress = jest.fn();
  showRow({ appointmentCode: 'A1', attendeeAppointmentStatus: 'CONFIRMED' }, { onAppointmentCardPress });
  fireEvent.press(await screen.findByText('Opening'));
  // The handler receives the row's own ID, without the prefix that the card gets, and undefined
  // for the missing appointment type.
  expect(onAppointmentCardPress).toHaveBeenCalledWith('Opening', 'a', undefined);
  expect(screen.getByTestId('appointment-0-confirmed')).toBeOnTheScreen();
});
