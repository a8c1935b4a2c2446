import { useNavigationParams } from '@/navigation/useNavigationParams';
import type { AuthStatus } from '@/shared/gates/withAuthStatus';
import { withScheduleAccess } from '@/shared/sessions/scheduleAccess';
import { SessionSwitchModal } from './SessionSwitchModal';
import { SessionGroupSelectSessionView } from './switchViews';
import { useSessionSwitch } from './useSessionSwitch';

/** Lets the attendee switch to another session of a group in which one session must stay selected. */
function SessionGroupSelectSession(status: AuthStatus) {
  const { selectedSessionId, sessionsInGroupIds } = useNavigationParams('SessionGroupSelectSession');
  const { state, switchTo, close } = useSessionSwitch(status, selectedSessionId, sessionsInGroupIds);
  return (
    <SessionSwitchModal state={state} variant="sessionGroupSelect" onClosePress={close}>
      {({ selectedSession, sessions }) => (
        <SessionGroupSelectSessionView
          selectedSession={selectedSession}
          sessionsInGroup={sessions}
          onSwitchSession={(chosen) =>
            chosen.id === selectedSession.id ? close() : switchTo(chosen, [selectedSession.id])
          }
        />
      )}
    </SessionSwitchModal>
  );
}

export const SessionGroupSelectSessionScreen = withScheduleAccess(SessionGroupSelectSession);
