import type { TextKey } from '@/localization/textKey';
import type { IconName } from '../icons/Icon';

/** What a marker of a floor plan can stand for, in the order in which filters offer it. */
export const MARKER_TYPES = ['SESSION', 'EXHIBITOR', 'OTHER'] as const;
export type MarkerType = (typeof MARKER_TYPES)[number];

export const MARKER_TYPES_DATA = {
  SESSION: {
    iconName: 'session_marker',
    iconColor: '#6DBC6D',
    filterIconName: 'filter_session_marker',
    filterLabel: 'FloorPlan-Filter-By-Session-Marker',
  },
  EXHIBITOR: {
    iconName: 'exhibitor_marker',
    iconColor: '#2FC7F0',
    filterIconName: 'filter_exhibitor_marker',
    filterLabel: 'FloorPlan-Filter-By-Exhibitor-Marker',
  },
  OTHER: {
    iconName: 'location_marker',
    iconColor: '#FFAB00',
    filterIconName: 'filter_other_marker',
    filterLabel: 'FloorPlan-Filter-By-Other-Marker',
  },
} as const satisfies Record<
  MarkerType,
  { iconName: IconName; iconColor: string; filterIconName: IconName; filterLabel: TextKey }
>;
