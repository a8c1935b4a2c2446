/*
 * Handles a press on a banner in two independent steps: it starts an analytics report, then opens
 * the destination according to its type. The report may first have to look up an exhibitor, but
 * neither that delay nor a failure holds up the navigation.
 */
import type { ApolloClient } from '@apollo/client';
import { track } from '@/account/analytics';
import { GET_ASSOCIATED_EXHIBITOR_INFO } from '@/graphql/operations/exhibitors';
import { NavigationActions } from '@/navigation/navigationActions';
import { Logger } from '@/services/logging/logger';
import { openEventPage } from '../links/eventPageLinks';
import type { Banner } from './bannerPlacements';

const logger = new Logger('ExhibitorBanner');

async function findExhibitor(client: ApolloClient, eventId: string, exhibitorId: string) {
  const { data } = await client.query({
    query: GET_ASSOCIATED_EXHIBITOR_INFO,
    variables: { eventId, exhibitorId },
    // The query returns the name untranslated. In the cache, it would replace the translated name that screens show.
    fetchPolicy: 'no-cache',
  });
  return data?.event?.exhibitor;
}

/**
 * Catches its own errors because the caller doesn't await it; a rejection would go unhandled.
 */
async function reportTap(client: ApolloClient, eventId: string, banner: Banner): Promise<void> {
  const { bannerId, exhibitorAttribution, buttonDestination, buttonDestinationType } = banner;
  try {
    // Without an attribution there is no request, and the exhibitor's fields are sent as blanks
    // and false. If the lookup throws, the press isn't tracked at all, only logged.
    const info = exhibitorAttribution ? await findExhibitor(client, eventId, exhibitorAttribution) : null;
    track(
      {
        id: 'Clicked banner link',
        bannerId,
        associatedExhibitorId: info?.associatedExhibitorId ?? '',
        associatedExhibitorName: info?.associatedExhibitorName ?? '',
        associatedExhibitorFeatured: info?.associatedExhibitorFeatured ?? false,
        associatedExhibitorSponsored: info?.associatedExhibitorSponsored ?? false,
        targetName: buttonDestination ?? null,
        targetType: buttonDestinationType ?? null,
      },
      eventId,
    );
  } catch (error) {
    logger.error(`Unable to track details for Banner CTA: ${bannerId}`, error);
  }
}

/**
 * Tracks a press on a banner, and opens the destination of its button. `openWebPage` has to report its own failures to
 * the user.
 */
export function navigateForBannerCTA(
  environment: string,
  eventId: string,
  openWebPage: (url: string) => unknown,
  banner: Banner,
  client: ApolloClient,
): void {
  reportTap(client, eventId, banner);
  const { buttonDestination: destination, buttonDestinationType } = banner;
  // Comes after the report, so a press on a banner without a destination is still tracked.
  if (!destination) return;
  // A missing or unknown type opens nothing.
  switch (buttonDestinationType) {
    case 'PLEXA_PAGE':
      // This type covers both the keys of event pages and the ids of custom pages. The destination
      // is tried as a key first, and taken for an id if that opens nothing.
      if (!openEventPage(destination, environment, eventId)) {
        NavigationActions.openCustomPage(environment, eventId, destination);
      }
      break;
    case 'EXTERNAL_URL':
      openWebPage(destination);
      break;
    case 'VIRTUAL_BOOTH':
      NavigationActions.openExhibitorDetail(environment, eventId, destination);
      break;
  }
}
