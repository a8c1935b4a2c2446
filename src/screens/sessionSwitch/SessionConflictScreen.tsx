import { useNavigationParams } from '@/navigation/useNavigationParams';
import type { AuthStatus } from '@/shared/gates/withAuthStatus';
import { withScheduleAccess } from '@/shared/sessions/scheduleAccess';
import { SessionSwitchModal } from './SessionSwitchModal';
import { ConflictingSessionsSelectionScreen } from './switchViews';
import { useSessionSwitch } from './useSessionSwitch';

/** Lets the attendee replace the sessions that overlap with the selected one. */
function SessionConflict(status: AuthStatus) {
  const { selectedSessionId, conflictingSessionIds } = useNavigationParams('SessionConflict');
  const { state, switchTo, close } = useSessionSwitch(status, selectedSessionId, conflictingSessionIds);
  return (
    <SessionSwitchModal state={state} variant="sessionConflict" onClosePress={close}>
      {({ selectedSession, sessions }) => (
        <ConflictingSessionsSelectionScreen
          selectedSession={selectedSession}
          conflictingSessions={sessions}
          // Cancels only the sessions that the attendee was shown.
          onSwitchSession={() =>
            switchTo(
              selectedSession,
              sessions.map(({ id }) => id),
            )
          }
        />
      )}
    </SessionSwitchModal>
  );
}

export const SessionConflictScreen = withScheduleAccess(SessionConflict);
