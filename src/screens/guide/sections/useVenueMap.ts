import { useMemo } from 'react';
import type { VenueMapSectionProps } from '@/components/eventGuide/sections/VenueMapSection';
import { useFloorPlanImage } from '@/shared/floorPlans/floorPlanImages';
import { findVenueMap, sortOldestFirst } from '../floorPlans';
import type { Guide } from './guide';

/** The card of the venue. A floor plan's picture comes from its copy on the phone, once there is one. */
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
