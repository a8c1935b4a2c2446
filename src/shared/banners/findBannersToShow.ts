import { type Banner, type BannerPlacement, filterBannerPlacements } from './bannerPlacements';

interface PageSettings {
  location: string;
  locationId?: string | null;
  /** Ids of placements, as they follow one another. */
  placementOrder: readonly string[] | null;
  placements: readonly (Omit<BannerPlacement, 'banner'> & { placementId: string; bannerId: string })[] | null;
}

/** What the planner has set up for the banners of all pages. */
export interface BannerResponse {
  exhibitorBanners: {
    allBanners: readonly Banner[] | null;
    bannerCarouselPlacementSettings: readonly PageSettings[] | null;
  } | null;
  event: { startDate: string | null; endDate: string | null } | null;
}

/** An inset picture is shown like a full one. */
const toShownBanner = (banner: Banner): Banner =>
  banner.template === 'INSET_IMAGE' ? { ...banner, template: 'FULL_IMAGE' } : banner;

/** The banners to show now at a place of the event, in their order. */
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
