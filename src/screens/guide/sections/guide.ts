import type { EventStage } from '@/components/eventGuide/eventStage';
import { isContentVisibleForUser } from '@/shared/contentVisibility/visibilityRules';
import type { EnrollmentAction } from '@/shared/enrollment/enrollment';
import type { GuidePressHandlers } from '../guidePressHandlers';
import type { GuideData } from '../guideQuery';
import type { HomeSettings } from '../homeSettings';

/** The data and handlers for the guide's sections. The object stays the same when only the current time changes. */
export interface Guide extends GuideData {
  eventId: string;
  isLoggedIn: boolean;
  stage: EventStage;
  settings: HomeSettings;
  open: GuidePressHandlers;
  addOrRemoveSessionForCurrentUser: EnrollmentAction;
  isSessionStreaming: (sessionId: string) => boolean;
}

export const hasFeature = ({ event }: GuideData, feature: string): boolean =>
  Boolean(event.appConfig?.features?.[feature]?.isEnabled);

export const maySee = ({ event, user }: GuideData, contentType: string): boolean =>
  isContentVisibleForUser(contentType, event.appConfig?.contentVisibility, user);

export const isGameShown = (guide: GuideData): boolean =>
  hasFeature(guide, 'GAME') && Boolean(guide.event.game?.id);
