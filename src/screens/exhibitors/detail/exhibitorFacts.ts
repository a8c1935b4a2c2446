/*
 * Turns an exhibitor into analytics facts. The fact for a viewed page is returned to the caller,
 * while the one for an opened link is sent here through `track`. Both carry the same sponsorship
 * fields, in which a missing value becomes false or an empty string.
 */
import { type ScreenViewFact, track } from '@/account/analytics';
import type { SocialLink } from '@/shared/people/formatPerson';
import type { ExhibitorInfo } from './detailQueries';

/**
 * Also decides what is reported: a link type without an entry here is left out of analytics.
 */
const NETWORKS: Partial<Record<SocialLink['type'], string>> = {
  facebook: 'FaceBook',
  linkedin: 'LinkedIn',
  twitter: 'Twitter',
  instagram: 'Instagram',
  link: 'Web',
};

const describeStanding = (exhibitor: ExhibitorInfo) => ({
  featuredExhibitor: Boolean(exhibitor.featured),
  sponsoredExhibitor: Boolean(exhibitor.eventSponsor),
  sponsorshipLevelId: exhibitor.sponsorshipLevelId ?? '',
  sponsorshipLevelName: exhibitor.sponsorshipLevelName ?? '',
});

export function toScreenViewFact(exhibitor: ExhibitorInfo): ScreenViewFact {
  const about = {
    entity_id: exhibitor.id,
    entity_name: exhibitor.name ?? '',
    ...describeStanding(exhibitor),
  };
  // Only `eventSponsor` picks the id, so an exhibitor with a level name but without that flag
  // counts as an exhibitor view.
  return exhibitor.eventSponsor
    ? { id: 'sponsor_detail_screen_viewed', ...about }
    : { id: 'exhibitor_detail_screen_viewed', ...about };
}

export function reportOpenedLink(eventId: string, exhibitor: ExhibitorInfo, { type, url }: SocialLink): void {
  const socialNetwork = NETWORKS[type];
  if (!socialNetwork || !url) return;
  track(
    {
      id: 'opened_social_link',
      exhibitorId: exhibitor.id,
      exhibitorName: exhibitor.name ?? '',
      ...describeStanding(exhibitor),
      socialNetwork,
      url,
    },
    eventId,
  );
}
