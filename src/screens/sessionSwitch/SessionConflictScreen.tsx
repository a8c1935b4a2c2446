import { useNavigationParams } from '@/navigation/useNavigationParams';
import type { AuthStatus } from '@/shared/gates/withAuthStatus';
import { withScheduleAccess } from '@/shared/sessions/scheduleAccess';
import { SessionSwitchModal } from './SessionSwitchModal';
import { ConflictingSessionsSelectionScreen } from './switchViews';
import { useSessionSwitch } from './useSessionSwitch';

/** Offers to give up the sessions that overlap the wanted one. */
function SessionConflict(status: AuthStatus) {
  const { selectedSessionId, conflictingSessionIds } = useNavigationParams('SessionConflict');
  const { state, switchTo, close } = useSessionSwitch(status, selectedSessionId, conflictingSessionIds);
  return (
    <SessionSwitchModal state={state} variant="sessionConflict" onClosePress={close}>
      {({ selectedSession, sessions }) => (
        <ConflictingSessionsSelectionScreen
          selectedSession={selectedSession}
          conflictingSessions={sessions}
          // Only what the attendee was shown is given up.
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
