export const AccessControlPolicy = {
  policy: { RESTRICTED: 'restricted', SHOW_LOGIN: 'showLogin' },
  onAnonymous: { RENDER: 'render', HIDE: 'hide' },
} as const;

/** What an event keeps for attendees who are logged in, and what the others see in its place. */
export interface AccessPolicy {
  policy: (typeof AccessControlPolicy.policy)[keyof typeof AccessControlPolicy.policy];
  onAnonymous: (typeof AccessControlPolicy.onAnonymous)[keyof typeof AccessControlPolicy.onAnonymous];
  /** The routes that the policy covers. Without any it is found by name only. */
  routes?: string[];
}

/** The settings of an event that lock whole sections. */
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

/** The policies by name. Where two cover a route, the first holds. */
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
