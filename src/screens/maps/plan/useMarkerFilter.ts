/*
 * Narrows a floor plan's markers to the chosen types and offers only the types that occur among
 * them. The choice is stored with the key it was made under and is pruned while rendering.
 */
import { useMemo, useState } from 'react';
import { MARKER_TYPES, type MarkerType } from '@/components/maps/markerTypes';
import type { FloorPlanMarker } from '../namedMarkers';

export interface MarkerFilter {
  type: MarkerType;
  isSelected: boolean;
}

/**
 * Filters the markers by the selected types. If none is selected, all markers are shown. A new `resetKey` clears the
 * selection.
 */
export function useMarkerFilter(markers: readonly FloorPlanMarker[], resetKey: unknown) {
  const [{ chosen, key }, setChoice] = useState({ chosen: [] as MarkerType[], key: resetKey });
  const present = MARKER_TYPES.filter((type) => markers.some(({ location }) => location.type === type));
  const valid = key === resetKey ? chosen.filter((type) => present.includes(type)) : [];
  // Setting state during a render makes React render again at once, before the children see the
  // outdated choice. On that pass the key matches and no chosen type is absent, so it doesn't
  // loop.
  if (key !== resetKey || valid.length < chosen.length) setChoice({ chosen: valid, key: resetKey });

  return {
    markerFilters: present.map((type): MarkerFilter => ({ type, isSelected: chosen.includes(type) })),
    filteredMarkers: useMemo(
      () => (chosen.length > 0 ? markers.filter(({ location }) => chosen.includes(location.type)) : markers),
      [markers, chosen],
    ),
    onSelectFilter: ({ type, isSelected }: MarkerFilter) =>
      setChoice({ chosen: isSelected ? chosen.filter((other) => other !== type) : [...chosen, type], key }),
  };
}
