import { toDate } from '@/services/dates';
import { Logger } from '@/services/logging/logger';
import { getServerTime } from '@/services/serverTime';
import { isEventPage } from '../links/eventPageLinks';

type Text = string | null;

export interface Banner {
  bannerId: string;
  template: string;
  title?: Text;
  body?: Text;
  buttonText?: Text;
  /**
   * Depends on `buttonDestinationType`: the key of an event page or the id of a custom page, a URL, or the id of an
   * exhibitor.
   */
  buttonDestination?: Text;
  buttonDestinationType?: Text;
  /** Id of the exhibitor to whom analytics attribute presses on the banner. */
  exhibitorAttribution?: Text;
  textAlignment?: Text;
  fontColor?: Text;
  imageAsset?: { assetUriOptimized?: Text; assetUri?: Text } | null;
}

export interface BannerPlacement {
  banner: Banner;
  visibility: string;
  activeTimes?: readonly { startTime: string; endTime: string }[] | null;
}

const logger = new Logger('ExhibitorBanner');

const CUSTOM_PAGE_ID = /^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/i;

/** Returns the log message about the first missing field without which the banner, or its button, doesn't work. */
function findGap(banner: Banner): string | undefined {
  const { template, title, buttonText, buttonDestination, buttonDestinationType, imageAsset } = banner;
  const isText = template === 'TEXT_AND_COLOR';
  if (isText && !title) return 'No title for exhibitor banner in banner carousel';
  if (buttonText && !buttonDestination) return 'No buttonDestination for banner button in banner carousel';
  if (buttonText && !buttonDestinationType) {
    return 'No buttonDestinationType for banner button in banner carousel';
  }
  if (buttonDestination && buttonDestinationType && !buttonText) {
    return 'No buttonText for banner button in banner carousel';
  }
  if (!isText && !imageAsset?.assetUriOptimized) {
    return 'No image url for image type exhibitor banner in banner carousel';
  }
  return undefined;
}

function isComplete(banner: Banner): boolean {
  const gap = findGap(banner);
  if (gap) logger.warn(gap);
  return !gap;
}

const leadsSomewhere = ({ buttonDestinationType, buttonDestination }: Banner): boolean =>
  buttonDestinationType !== 'PLEXA_PAGE' ||
  !buttonDestination ||
  isEventPage(buttonDestination) ||
  CUSTOM_PAGE_ID.test(buttonDestination);

/**
 * Returns the placements that are visible now, without those whose banner is incomplete or leads to an unknown page.
 */
export function filterBannerPlacements(
  placements: readonly BannerPlacement[],
  eventStartDate: string,
  eventEndDate: string,
): BannerPlacement[] {
  const now = new Date(getServerTime());
  const isNow = (start: string, end: string) => toDate(start) <= now && now <= toDate(end);

  const isVisible = ({ visibility, activeTimes }: BannerPlacement): boolean => {
    switch (visibility) {
      case 'ALWAYS_VISIBLE':
        return true;
      case 'EVENT_DATES':
        return isNow(eventStartDate, eventEndDate);
      case 'CUSTOM_TIMES':
        return Boolean(activeTimes?.some(({ startTime, endTime }) => isNow(startTime, endTime)));
      default:
        return false;
    }
  };
  return placements.filter(
    (placement) => isComplete(placement.banner) && leadsSomewhere(placement.banner) && isVisible(placement),
  );
}
