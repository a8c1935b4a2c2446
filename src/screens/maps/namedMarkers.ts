import { MARKER_TYPES, type MarkerType } from '@/components/maps/markerTypes';
import type { StoredMarker } from '@/graphql/operations/floorPlans';

/** A marker as people see it. */
export interface FloorPlanMarker extends Omit<StoredMarker, 'location'> {
  location: { id: string | null; name: string; type: MarkerType; exhibitorLocationName: string };
}

interface Place {
  id: string;
  name?: string | null;
  /** An exhibitor's booth. */
  location?: string | null;
}

/** What the planner's tool writes for a marker without a room or an exhibitor. */
const NO_ENTITY = '00000000-0000-0000-0000-000000000000';

/** The rooms or the exhibitors that the markers stand for, each once. */
export const getEntityIds = (markers: readonly StoredMarker[], kind: MarkerType): string[] => [
  ...new Set(
    markers.flatMap(({ location: { id, type } }) => (type === kind && id && id !== NO_ENTITY ? id : [])),
  ),
];

/** Gives markers the names of their rooms and exhibitors, and leaves out those whose own is missing. */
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
