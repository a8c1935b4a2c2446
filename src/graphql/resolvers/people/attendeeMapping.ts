import { ATTENDEE_PROFILE_VISIBILITY, NO_REGISTRATION_TYPE } from '@/database/people/attendeeConstants';
import { enforceUrlProtocolByKey } from '../../urlProtocol';

interface RegistrationItem {
  id: string;
}

/** What the service calls the same as the app. */
type SharedFields = {
  id: string | null;
  firstName: string | null;
  lastName: string | null;
  contactId: string | null;
  company: string | null;
  title: string | null;
  prefix: string | null;
  designation: string | null;
  facebookUrl: string | null;
  twitterUrl: string | null;
  linkedInUrl: string | null;
  websiteUrl: string | null;
  confirmationNumber: string | null;
  connectionStatus: string | null;
  canMeet: boolean | null;
  answers: object[] | null;
  address: object | null;
  attendeeSegmentIds: string[] | null;
  allowAppointmentPushNotifications: boolean | null;
};

/** An attendee as the GraphQL service describes one. */
export interface OnlineAttendee extends Partial<SharedFields> {
  __typename?: string;
  id: string | null;
  firstName: string | null;
  lastName: string | null;
  email?: string | null;
  biography?: string | null;
  profilePicture?: string | null;
  visibility?: string | null;
  guest?: boolean | null;
  checkedIn?: boolean | null;
  allowPushNotifications?: boolean | null;
  player?: object | null;
  admissionItem?: RegistrationItem | null;
  registrationPath?: RegistrationItem | null;
  registrationType?: RegistrationItem | null;
}

/** An attendee as the app's screens know one. */
export type AttendeeProfile = SharedFields & {
  emailAddress: string | null;
  bio: string | null;
  profileImageUrl: string | null;
  profileVisibility: number;
  isGuest: boolean;
  eventParticipant: boolean;
  allowNotifications: boolean;
  attendeePlayer: object | null;
  admissionItemId: string | null;
  registrationPathId: string | null;
  registrationTypeId: string;
  isCurrentUser: boolean;
};

const DEFAULTS = {
  contactId: null,
  company: null,
  title: null,
  prefix: null,
  designation: null,
  facebookUrl: null,
  twitterUrl: null,
  linkedInUrl: null,
  websiteUrl: null,
  confirmationNumber: null,
  connectionStatus: null,
  canMeet: null,
  answers: null,
  address: null,
  attendeeSegmentIds: null,
  allowAppointmentPushNotifications: true,
};

const { UNSET, PUBLIC, PRIVATE } = ATTENDEE_PROFILE_VISIBILITY;

/** From the service's word for it. */
export function readProfileVisibility(visibility: string | null | undefined): number {
  if (!visibility) return UNSET;
  return visibility === 'Public' ? PUBLIC : PRIVATE;
}

export function mapAttendeeOnlineToAttendeeCBModel(attendee: OnlineAttendee): AttendeeProfile {
  const {
    __typename,
    email,
    biography,
    profilePicture,
    visibility,
    guest,
    checkedIn,
    allowPushNotifications,
    player,
    admissionItem,
    registrationPath,
    registrationType,
    ...shared
  } = attendee;
  const profile: AttendeeProfile = {
    ...DEFAULTS,
    ...shared,
    emailAddress: email ?? null,
    bio: biography ?? null,
    profileImageUrl: profilePicture ?? null,
    profileVisibility: readProfileVisibility(visibility),
    isGuest: Boolean(guest),
    eventParticipant: checkedIn ?? false,
    allowNotifications: allowPushNotifications ?? true,
    attendeePlayer: player ?? null,
    admissionItemId: admissionItem?.id ?? null,
    registrationPathId: registrationPath?.id ?? null,
    registrationTypeId: registrationType?.id || NO_REGISTRATION_TYPE,
    isCurrentUser: false,
  };
  for (const key of ['facebookUrl', 'twitterUrl', 'linkedInUrl', 'websiteUrl'] as const) {
    enforceUrlProtocolByKey(profile, key);
  }
  return profile;
}
