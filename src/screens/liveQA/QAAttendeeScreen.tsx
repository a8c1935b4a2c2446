import { withAccessCheck } from '@/shared/gates/withAccessCheck';
import { AttendeeQA } from './attendee/AttendeeQA';
import { Locked } from './Locked';
import { forModerators } from './moderator/forModerators';
import { QAModeratorScreen } from './moderator/QAModeratorScreen';

/** Stands on both routes: the role decides what people get, not the address. */
export const QAAttendeeScreen = withAccessCheck(
  forModerators(QAModeratorScreen, AttendeeQA),
  'LockedLiveQAAttendee',
  Locked,
);
