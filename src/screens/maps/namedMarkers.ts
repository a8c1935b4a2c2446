import { MARKER_TYPES, type MarkerType } from '@/components/maps/markerTypes';
import type { StoredMarker } from '@/graphql/operations/floorPlans';

/** A marker with the type and name that users see. */
export interface FloorPlanMarker extends Omit<StoredMarker, 'location'> {
  location: { id: string | null; name: string; type: MarkerType; exhibitorLocationName: string };
}

interface Place {
  id: string;
  name?: string | null;
  /** An exhibitor's booth. Rooms have none. */
  location?: string | null;
}

/** The ID that the organiser's tool writes for markers without a room or exhibitor. */
const NO_ENTITY = '00000000-0000-0000-0000-000000000000';

/** Returns the IDs of the markers' rooms or exhibitors, without duplicates. */
export const getEntityIds = (markers: readonly StoredMarker[], kind: MarkerType): string[] => [
  ...new Set(
    markers.flatMap(({ location: { id, type } }) => (type === kind && id && id !== NO_ENTITY ? id : [])),
  ),
];

/** Adds the names of the markers' rooms and exhibitors. Drops markers whose room or exhibitor is missing. */
export function nameMarkers(
  markers: readonly StoredMarker[],
  rooms: readonly Place[],
  exhibitors: readonly Place[],
): FloorPlanMarker[] {
  const byId = (places: readonly Place[]) => new Map(places.map((place) => [place.id, place]));
  const places = { SESSION: byId(rooms), EXHIBITOR: byId(exhibitors) };
  return markers.flatMap((marker) => {
    const { id } = marker.location;
    const type = MARKER_TYPES.find((known) => known === marker.location.type) ?? 'OTHER';
    const named = (name?: string | null, booth?: string | null) => ({
      ...marker,
      location: { id, type, name: name ?? '', exhibitorLocationName: booth ?? '' },
    });
    if (type === 'OTHER' || !id) return named(marker.location.name);
    const place = places[type].get(id);
    return place?.name ? named(place.name, place.location) : [];
  });
}
