import { useMemo } from 'react';
import type { VenueMapSectionProps } from '@/components/eventGuide/sections/VenueMapSection';
import { useFloorPlanImage } from '@/shared/floorPlans/floorPlanImages';
import { findVenueMap, sortOldestFirst } from '../floorPlans';
import type { Guide } from './guide';

/** Returns the venue map's card. Uses the floor plan image's local copy once that has been downloaded. */
export function useVenueMap({ event, settings, open }: Guide): VenueMapSectionProps | undefined {
  const card = useMemo(() => {
    const venue = { imageURL: event.appConfig?.venueMap?.venueMapImageUrl, location: event.location };
    return settings.isOn('showVenueMap') ? findVenueMap(sortOldestFirst(event.floorPlans), venue) : undefined;
  }, [event, settings]);
  const copy = useFloorPlanImage(card?.floorPlanId && card.imageURL);
  return useMemo(
    () =>
      card && { imageURL: copy ?? card.imageURL, mapName: card.mapName, onPress: () => open.venueMap(card) },
    [card, copy, open],
  );
}
