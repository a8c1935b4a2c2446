export const ATTENDEE_PROFILE_VISIBILITY = { UNSET: 0, PUBLIC: 1, PRIVATE: 2 } as const;

/** Names of the visibilities in analytics, by the stored value or by the state of the switch in the profile. */
export const ATTENDEE_PROFILE_VISIBILITY_FOR_ANALYTICS = {
  true: 'public',
  false: 'private',
  [ATTENDEE_PROFILE_VISIBILITY.UNSET]: 'unset',
  [ATTENDEE_PROFILE_VISIBILITY.PUBLIC]: 'public',
  [ATTENDEE_PROFILE_VISIBILITY.PRIVATE]: 'private',
} as const;

/** Names of the visibilities in the GraphQL service. */
export const ATTENDEE_PROFILE_VISIBILITY_FOR_GRAPH = {
  [ATTENDEE_PROFILE_VISIBILITY.UNSET]: null,
  [ATTENDEE_PROFILE_VISIBILITY.PUBLIC]: 'Public',
  [ATTENDEE_PROFILE_VISIBILITY.PRIVATE]: 'Private',
} as const;

export const NO_REGISTRATION_TYPE = '00000000-0000-0000-0000-000000000000';

export const MESSAGING_TYPE = {
  ATTENDEE_MESSAGING: 'attendee-messaging',
  GROUP_MESSAGING: 'group-messaging',
} as const;
