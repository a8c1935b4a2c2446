/*
 * Runs `useLiveQAStatus` against a sandbox service and follows its status while the session's
 * times and then the moderators' settings change. The steps share one rendered hook, so each
 * starts from the state that the one before has left.
 */
import { waitFor } from '@testing-library/react-native';
import { setUpPhone } from '@/testing/setUpPhone';
import '@/testing/webSocket';
import { createSandboxClient } from '../../../e2e/support/sandboxClient';
import { ada, createTestEvent, testSession } from '../../../sandbox/testEvent';
import { ACCESS_POINTS } from './constants';
import { useLiveQAStatus } from './useLiveQAStatus';

const event = createTestEvent({ sessionQA: [{ sessionId: 'panel' }] });
const panel = {
  ...testSession('panel'),
  displayOnAgenda: true,
  isIncluded: true,
  startTime: '2090-05-01T08:00:00.000Z',
  endTime: '2090-05-01T09:00:00.000Z',
};
// Without this feature flag, `useLiveQAOperations` skips the settings and the hook returns
// undefined throughout.
event.documents.push(panel, {
  type: 'EventFeatures',
  id: event.id,
  eventId: event.id,
  mobileApp: { sessionQa: true },
});
const phone = setUpPhone(event, ada);
const sandbox = createSandboxClient(() => phone.sandbox.url);

test("the status of a session's Q&A follows the session's times and the moderators' settings", async () => {
  const { result } = await phone.renderHook(() =>
    useLiveQAStatus(event.id, 'panel', ACCESS_POINTS.SESSION_DETAILS),
  );
  // Moves the start alone. The end stays in 2090, so a start in 2020 puts the present inside the
  // window.
  const move = (startTime: string) =>
    phone.context.eventDatabase.saveDocument('Session', 'panel', { ...panel, startTime });
  // `isActive` is false before the start because the user isn't a moderator of this session.
  await waitFor(() => expect(result.current).toMatchObject({ status: "Hasn't started", isActive: false }));
  await move('2020-05-01T08:00:00.000Z');
  await waitFor(() => expect(result.current?.status).toBe('Happening now'));
  await move(panel.startTime);
  await waitFor(() => expect(result.current?.status).toBe("Hasn't started"));

  // `off` has no second element, so `status` is undefined, which matches a hook that returns no
  // entry.
  for (const [state, status] of [
    ['open', 'Happening now'],
    ['closed', 'Submission time has closed'],
    ['off'],
  ] as const) {
    // Repeats the change, since the subscription may not be open yet.
    await waitFor(async () => {
      await sandbox.switchQA('panel', state);
      expect(result.current?.status).toBe(status);
    });
  }
});
