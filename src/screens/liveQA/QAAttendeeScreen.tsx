import { withAccessCheck } from '@/shared/gates/withAccessCheck';
import { AttendeeQA } from './attendee/AttendeeQA';
import { Locked } from './Locked';
import { QAModeratorScreen } from './moderator/QAModeratorScreen';
import { withModeratorAccess } from './moderator/withModeratorAccess';

/** The screen of both the attendees' and the moderators' route: the user's role decides what is shown, not the URL. */
export const QAAttendeeScreen = withAccessCheck(
  withModeratorAccess(QAModeratorScreen, AttendeeQA),
  'LockedLiveQAAttendee',
  Locked,
);
