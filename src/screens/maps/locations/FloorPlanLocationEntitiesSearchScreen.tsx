import { useMemo, useState } from 'react';
import { track } from '@/account/analytics';
import { ContactListScreen } from '@/components/contacts/ContactListScreen';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { useFloorPlanFactAttributes } from '@/shared/floorPlans/useFloorPlanFactAttributes';
import { STYLE_OVERRIDE_CONTEXT_TYPE } from '@/theme';
import { FloorPlanLocationFilterBar } from './FloorPlanLocationFilterBar';
import { formatLocationEntityListData } from './locationRows';
import { useLocationEntities } from './useLocationEntities';
import { useListedMarkerTypes, useLocationFilters } from './useLocationFilters';

const ORDERS = [
  { key: 'name', label: 'Universal-Name', listLabel: 'Universal-SortBy-Name' },
  { key: 'locationName', label: 'Universal-Location', listLabel: 'Universal-SortBy-Location' },
] as const;

/** A searchable list of everything that has a marker on the floor plan. Pressing an item shows it on the map. */
export function FloorPlanLocationEntitiesSearchScreen() {
  const { floorPlanId } = useNavigationParams('FloorPlanLocationEntitiesSearch');
  const { environment, eventId } = useEventContext();
  const { translate } = useLocale();
  const about = useFloorPlanFactAttributes();
  const [sortKey, setSortKey] = useState<(typeof ORDERS)[number]['key']>('name');
  const [searchTerm, setSearchTerm] = useState('');
  const { chosen, store } = useLocationFilters(floorPlanId);
  const listedTypes = useListedMarkerTypes();
  const chosenTypes = listedTypes.filter(
    (type) => chosen.is === 'ready' && chosen.value.some(({ id }) => id === type),
  );
  const pages = useLocationEntities(
    floorPlanId,
    {
      searchTerm,
      markerTypes: chosenTypes.length > 0 ? chosenTypes : listedTypes,
      sortBy: [sortKey, sortKey === 'name' ? 'locationName' : 'name'],
    },
    chosen.is === 'loading',
  );
  const { entities } = pages;
  const sections = useMemo(() => formatLocationEntityListData(entities ?? [], sortKey), [entities, sortKey]);
  const isNarrowed = chosenTypes.length > 0 || searchTerm !== '';

  function showOnMap(rowId: string) {
    const row = sections.flatMap(({ data }) => data).find(({ id }) => id === rowId);
    if (!row) return;
    const { markerId, type, entityId } = row;
    track(
      {
        id: 'location_list_location_click',
        ...about(floorPlanId),
        locationType: type,
        markerId,
        locationId: entityId,
      },
      eventId,
    );
    track({ id: 'marker_click', ...about(floorPlanId), markerId, markerType: type }, eventId);
    NavigationActions.openVenueMap(environment, eventId, floorPlanId, markerId);
  }

  const filterBar = (
    <FloorPlanLocationFilterBar
      count={chosenTypes.length}
      onClear={() => store([])}
      onOpen={() => {
        track({ id: 'location_filter_click', ...about(floorPlanId) }, eventId);
        NavigationActions.openFiltersScreen('FloorPlanLocationEntitiesFilter', { eventId, floorPlanId });
      }}
    />
  );

  return (
    <ContactListScreen
      headerTitle={translate('FloorPlan-LocationList-Header-Title')}
      styleOverrideKey={STYLE_OVERRIDE_CONTEXT_TYPE.VENUE_MAP}
      data={sections}
      loading={!entities && !pages.error}
      error={Boolean(pages.error)}
      sortMenuItems={ORDERS.map(({ key, label, listLabel }) => ({
        key,
        label: translate(label),
        listLabel: translate(listLabel),
      }))}
      selectedSortMenuItem={sortKey}
      onSort={({ key }) => {
        track({ id: 'location_sort_click', ...about(floorPlanId) }, eventId);
        setSortKey(key);
      }}
      searchTerm={searchTerm}
      answeredTerm={pages.answeredTerm}
      searchPlaceholder=""
      onSearch={(text) => {
        // The search field calls each new `onSearch` handler with its current text.
        if (text === searchTerm) return;
        track({ id: 'location_list_search', ...about(floorPlanId) }, eventId);
        setSearchTerm(text);
      }}
      accessibilityLabel={{
        sortButton: translate('Universal-SortItems'),
        searchButton: translate('ExhibitorList-SearchExhibitors'),
        searchCloseButton: translate('EventHeader-Accessibility-CloseSearch'),
      }}
      emptyStateIllustrationKey="venue_map_placeholder"
      noDataHeaderText={translate(`FloorPlan-LocationList-${isNarrowed ? 'NoData' : 'Empty'}-Header-Text`)}
      noDataBodyText={translate(`FloorPlan-LocationList-${isNarrowed ? 'NoData' : 'Empty'}-Body-Text`)}
      listHeaderLeft={isNarrowed || sections.length > 0 ? filterBar : undefined}
      onItemPress={showOnMap}
      onRefresh={() => pages.refetch()}
      onEndReached={() => pages.getNextPage()}
      onEndReachedThreshold={2}
    />
  );
}
