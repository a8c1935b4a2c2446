import { formatSectionListData } from '@/components/contacts/formatSectionListData';
import { MARKER_TYPES_DATA } from '@/components/maps/markerTypes';
import type { ListedLocationEntity } from './useLocationEntities';

/** One section for each first letter of the field that the list is sorted by. */
export function formatLocationEntityListData(
  entities: readonly ListedLocationEntity[],
  key: 'name' | 'locationName',
) {
  const rows = entities.map((entity, index) => ({
    ...entity,
    // The sessions of a room share their marker and their entity.
    id: `${entity.markerId}/${entity.entityId}/${index}`,
    listItemText: entity.name ?? '',
    listItemTextOptional1: (entity.type !== 'OTHER' && entity.locationName) || undefined,
    iconName: MARKER_TYPES_DATA[entity.type].iconName,
  }));
  return formatSectionListData(rows, key);
}
