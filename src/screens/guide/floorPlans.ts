export interface FloorPlan {
  id: string;
  name?: string | null;
  isVisible?: boolean | null;
  isFeatured?: boolean | null;
  createdDate?: string | null;
  image?: { url?: string | null; urlOptimized?: string | null } | null;
}

export interface VenueMapCard {
  imageURL: string;
  mapName?: string | null;
  /** Undefined if the card shows the event's venue image, not a floor plan. */
  floorPlanId?: string;
}

export const sortOldestFirst = (floorPlans?: readonly FloorPlan[] | null): FloorPlan[] =>
  [...(floorPlans ?? [])].sort((one, other) =>
    (one.createdDate ?? '').localeCompare(other.createdDate ?? ''),
  );

export const getFormattedFloorPlans = (floorPlans: readonly FloorPlan[]) =>
  Object.fromEntries(floorPlans.map((plan) => [plan.id, { ...plan, icon: 'map' }]));

/**
 * Returns the card for the first visible featured floor plan. Only events without any floor plans show their venue
 * image.
 */
export function findVenueMap(
  floorPlans: readonly FloorPlan[],
  venue: { imageURL?: string; location?: string | null },
): VenueMapCard | undefined {
  if (floorPlans.length === 0) {
    return venue.imageURL ? { imageURL: venue.imageURL, mapName: venue.location } : undefined;
  }
  const plan = floorPlans.find(({ isFeatured, isVisible }) => isFeatured && isVisible);
  const imageURL = plan?.image?.urlOptimized || plan?.image?.url;
  return imageURL ? { imageURL, mapName: plan.name, floorPlanId: plan.id } : undefined;
}
