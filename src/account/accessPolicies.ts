export const AccessControlPolicy = {
  policy: { RESTRICTED: 'restricted', SHOW_LOGIN: 'showLogin' },
  onAnonymous: { RENDER: 'render', HIDE: 'hide' },
} as const;

/** Restricts a part of an event to logged-in attendees, and says what other users see instead. */
export interface AccessPolicy {
  policy: (typeof AccessControlPolicy.policy)[keyof typeof AccessControlPolicy.policy];
  onAnonymous: (typeof AccessControlPolicy.onAnonymous)[keyof typeof AccessControlPolicy.onAnonymous];
  /** Routes that the policy covers. A policy without routes can only be looked up by its name. */
  routes?: string[];
}

/** Event settings that restrict whole sections to logged-in attendees. */
export interface LoginRequirements {
  isScheduleLoginRequired?: boolean;
  isSpeakerLoginRequired?: boolean;
  isExhibitorLoginRequired?: boolean;
}

const { RESTRICTED, SHOW_LOGIN } = AccessControlPolicy.policy;

const lock = (policy: AccessPolicy['policy'], ...routes: string[]): AccessPolicy => ({
  policy,
  onAnonymous: AccessControlPolicy.onAnonymous.RENDER,
  ...(routes.length > 0 && { routes }),
});

/** Returns the event's access policies by name. If two cover the same route, the first one applies. */
export function buildAccessPolicies(settings: LoginRequirements = {}): Map<string, AccessPolicy> {
  const policies = new Map<string, AccessPolicy>();
  if (settings.isScheduleLoginRequired) {
    policies.set('LockedSchedule', lock(RESTRICTED, 'Schedule', 'SessionDetail'));
  }
  if (settings.isSpeakerLoginRequired) {
    policies.set('LockedSpeakers', lock(RESTRICTED, 'SpeakerListScreen', 'SpeakerDetail'));
  }
  if (settings.isExhibitorLoginRequired) {
    policies.set('LockedExhibitors', lock(RESTRICTED, 'ExhibitorListScreen', 'SponsorListScreen'));
  }
  policies.set('LockedGame', lock(SHOW_LOGIN, 'GameCenter'));
  policies.set('LockedOnDemand', lock(SHOW_LOGIN, 'OnDemand'));
  policies.set(
    'LockedAttendees',
    lock(SHOW_LOGIN, 'Attendees', 'AttendeeDetail', 'AttendeeAchievements', 'AttendeeConnections'),
  );
  policies.set('LockedAttachments', lock(SHOW_LOGIN));
  policies.set('LockedMessages', lock(SHOW_LOGIN));
  policies.set('LockedConnections', lock(SHOW_LOGIN));
  policies.set('LockedLiveQAAttendee', lock(RESTRICTED, 'LiveQAAttendee', 'LiveQAModerator'));
  policies.set('LockedLivePolling', lock(RESTRICTED, 'LivePolling'));
  policies.set('LockedDiscussions', lock(SHOW_LOGIN));
  policies.set('LockedCommunity', lock(SHOW_LOGIN));
  return policies;
}
