import { formatSectionListData } from '@/components/contacts/formatSectionListData';
import { MARKER_TYPES_DATA } from '@/components/maps/markerTypes';
import type { ListedLocationEntity } from './useLocationEntities';

/** Returns a section for each first letter of the field by which the list is sorted. */
export function formatLocationEntityListData(
  entities: readonly ListedLocationEntity[],
  key: 'name' | 'locationName',
) {
  const rows = entities.map((entity, index) => ({
    ...entity,
    // The index makes the ID unique, since all sessions of a room have the same marker and entity.
    id: `${entity.markerId}/${entity.entityId}/${index}`,
    listItemText: entity.name ?? '',
    listItemTextOptional1: (entity.type !== 'OTHER' && entity.locationName) || undefined,
    iconName: MARKER_TYPES_DATA[entity.type].iconName,
  }));
  return formatSectionListData(rows, key);
}
