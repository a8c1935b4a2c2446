import type { FeaturedCards } from '@/components/eventGuide/GuideSections';
import type { SessionsSectionProps } from '@/components/eventGuide/sections/SessionsSection';
import type { useLocale } from '@/localization/LocaleContext';
import { DEFAULT_CONTENT_TYPES } from '@/shared/contentVisibility/visibilityRules';
import { formatPerson } from '@/shared/people/formatPerson';
import type { GuideEvent } from '../guideQuery';
import { type Guide, maySee } from './guide';

type Translate = ReturnType<typeof useLocale>['translate'];

/** With more items than this, a section has a button that opens the whole list. */
const MAX_FEATURED_ITEMS = 3;

function featuredSessions(
  guide: Guide,
): SessionsSectionProps<GuideEvent['featuredSessions'][number]> | undefined {
  const { event, settings, open } = guide;
  if (!settings.isOn('showFeaturedSessions')) return undefined;
  const hasMore =
    event.featuredSessions.length > MAX_FEATURED_ITEMS ||
    event.eventGuideSessions.some(({ isFeaturedSession }) => isFeaturedSession === false);
  return {
    sessions: event.featuredSessions.slice(0, MAX_FEATURED_ITEMS),
    showViewAllButton: hasMore && maySee(guide, DEFAULT_CONTENT_TYPES.ALL_SESSIONS),
    onViewAllPressed: open.allSessions,
    onPressed: ({ session }) => open.session(session.id),
    hideEnrollment: Boolean(event.areAllSessionsIncluded),
    addOrRemoveSessionForCurrentUser: guide.addOrRemoveSessionForCurrentUser,
    isSessionStreaming: guide.isSessionStreaming,
  };
}

function featuredSpeakers(guide: Guide, translate: Translate): FeaturedCards | undefined {
  const { event, settings, open } = guide;
  if (!settings.isOn('showFeaturedSpeakers') || !event.eventFeatures?.planning?.speakers) return undefined;
  const items = (event.speakersPaginated?.speakers ?? []).map((speaker) => ({
    id: speaker.id,
    imageURL: speaker.profileImage ?? undefined,
    title: formatPerson.fullName({ person: speaker, translate }),
    subtitle1: [speaker.title, speaker.company].filter(Boolean).join(', '),
  }));
  return {
    items,
    onItemPressed: open.speaker,
    showViewAllButton: items.length > MAX_FEATURED_ITEMS && maySee(guide, DEFAULT_CONTENT_TYPES.SPEAKERS),
    onViewAllPressed: open.allSpeakers,
  };
}

function featuredSponsors(guide: Guide, translate: Translate): FeaturedCards | undefined {
  const { event, settings, open } = guide;
  if (!settings.isOn('showFeaturedSponsors')) return undefined;
  const items = (event.featuredSponsors ?? []).map((exhibitor) => ({
    id: exhibitor.id,
    imageURL: exhibitor.profileImage ?? undefined,
    title: exhibitor.name ?? '',
    subtitle1: exhibitor.eventSponsor
      ? exhibitor.sponsorshipLevelName || translate('ExhibitorDetail-Sponsored')
      : undefined,
    subtitle2: exhibitor.location ?? undefined,
  }));
  return {
    items,
    onItemPressed: open.exhibitor,
    showViewAllButton: items.length > MAX_FEATURED_ITEMS && maySee(guide, DEFAULT_CONTENT_TYPES.EXHIBITORS),
    onViewAllPressed: open.allExhibitors,
  };
}

/** Returns the sections with the sessions, speakers and sponsors that the organiser has featured. */
export const getFeaturedSections = (guide: Guide, translate: Translate) => ({
  featuredSessions: featuredSessions(guide),
  featuredSpeakers: featuredSpeakers(guide, translate),
  featuredSponsors: featuredSponsors(guide, translate),
});
