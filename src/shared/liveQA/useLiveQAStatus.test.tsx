import { waitFor } from '@testing-library/react-native';
import { setUpPhone } from '@/testing/setUpPhone';
import '@/testing/webSocket';
import { controlSandbox } from '../../../e2e/support/sandboxControl';
import { ada, createTestEvent, testSession } from '../../../sandbox/testEvent';
import { ACCESS_POINTS } from './constants';
import { useLiveQAStatus } from './useLiveQAStatus';

const event = createTestEvent({ sessionQA: [{ sessionId: 'panel' }] });
event.documents.push(
  {
    ...testSession('panel'),
    displayOnAgenda: true,
    isIncluded: true,
    startTime: '2090-05-01T08:00:00.000Z',
    endTime: '2090-05-01T09:00:00.000Z',
  },
  { type: 'EventFeatures', id: event.id, eventId: event.id, mobileApp: { sessionQa: true } },
);
const phone = setUpPhone(event, ada);
const sandbox = controlSandbox(() => phone.sandbox.url);

test('the entry follows what moderators set', async () => {
  const { result } = await phone.showHook(() =>
    useLiveQAStatus(event.id, 'panel', ACCESS_POINTS.SESSION_DETAILS),
  );
  await waitFor(() => expect(result.current).toMatchObject({ status: "Hasn't started", isActive: false }));

  for (const [state, status] of [
    ['open', 'Happening now'],
    ['closed', 'Submission time has closed'],
    ['off'],
  ] as const) {
    // Again and again, since the subscription may not be open yet.
    await waitFor(async () => {
      await sandbox.switchQA('panel', state);
      expect(result.current?.status).toBe(status);
    });
  }
});
