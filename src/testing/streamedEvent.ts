import './webSocket';
import type { Sandbox } from '../../sandbox/server';
import { createTestEvent, testSession } from '../../sandbox/testEvent';

const inHours = (hours: number) => new Date(Date.now() + hours * 3_600_000).toISOString();

/**
 * Creates an event with two streamed sessions. The "keynote" is live and open to everybody, and the "finale" starts
 * tomorrow.
 */
export function createStreamedEvent() {
  const event = createTestEvent({
    webcasts: [
      { sessionId: 'keynote', format: 'Live' },
      { sessionId: 'finale', format: 'Pre_recorded' },
    ],
  });
  const session = (id: string, start: number) => ({
    ...testSession(id),
    displayOnAgenda: true,
    isIncluded: true,
    startTime: inHours(start),
    endTime: inHours(start + 2),
  });
  event.documents.push(session('keynote', -1), session('finale', 24));
  return event;
}

export const setStreamStatus = (sandbox: Sandbox, sessionId: string, streamStatus: string) =>
  fetch(`${sandbox.url}/control/graphql/stream`, {
    method: 'POST',
    body: JSON.stringify({ sessionId, streamStatus }),
  });
