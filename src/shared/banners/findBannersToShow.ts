import { type Banner, type BannerPlacement, filterBannerPlacements } from './bannerPlacements';

interface PageSettings {
  location: string;
  locationId?: string | null;
  /** Ids of the placements, in display order. */
  placementOrder: readonly string[] | null;
  placements: readonly (Omit<BannerPlacement, 'banner'> & { placementId: string; bannerId: string })[] | null;
}

/** The organiser's banner settings for all pages, and the event's dates. */
export interface BannerResponse {
  exhibitorBanners: {
    allBanners: readonly Banner[] | null;
    bannerCarouselPlacementSettings: readonly PageSettings[] | null;
  } | null;
  event: { startDate: string | null; endDate: string | null } | null;
}

/** Returns the banner as the app shows it: with a full image in place of an inset one. */
const toShownBanner = (banner: Banner): Banner =>
  banner.template === 'INSET_IMAGE' ? { ...banner, template: 'FULL_IMAGE' } : banner;

/** Returns the banners to show now on a page, in display order. */
export function findBannersToShow(
  { exhibitorBanners, event }: BannerResponse,
  location: string,
  locationId: string | null,
): Banner[] {
  const { allBanners, bannerCarouselPlacementSettings } = exhibitorBanners ?? {};
  const page = bannerCarouselPlacementSettings?.find(
    (settings) => settings.location === location && (settings.locationId || null) === locationId,
  );
  const placements = (page?.placementOrder ?? []).flatMap((id): BannerPlacement[] => {
    const placement = page?.placements?.find(({ placementId }) => placementId === id);
    const banner = allBanners?.find(({ bannerId }) => bannerId === placement?.bannerId);
    return placement && banner ? [{ ...placement, banner: toShownBanner(banner) }] : [];
  });
  return filterBannerPlacements(placements, event?.startDate ?? '', event?.endDate ?? '').map(
    ({ banner }) => banner,
  );
}
