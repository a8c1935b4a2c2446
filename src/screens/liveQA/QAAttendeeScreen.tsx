import { withAccessCheck } from '@/shared/gates/withAccessCheck';
import { AttendeeQA } from './attendee/AttendeeQA';
import { Locked } from './Locked';

export const QAAttendeeScreen = withAccessCheck(AttendeeQA, 'LockedLiveQAAttendee', Locked);
