import { withAccessCheck } from '@/shared/gates/withAccessCheck';
import { AttendeeQA } from './attendee/AttendeeQA';
import { Locked } from './Locked';
import { QAModeratorScreen } from './moderator/QAModeratorScreen';
import { withModeratorAccess } from './moderator/withModeratorAccess';

/** Stands on both routes: the role decides what people get, not the address. */
export const QAAttendeeScreen = withAccessCheck(
  withModeratorAccess(QAModeratorScreen, AttendeeQA),
  'LockedLiveQAAttendee',
  Locked,
);
