import { track } from '@/account/analytics';
import { LoadedFilter } from '@/components/filters/LoadedFilter';
import { CheckboxFilterScreen } from '@/components/filters/listFilterScreens';
import { useCloseFilters } from '@/components/filters/useCloseFilters';
import { MARKER_TYPES_DATA } from '@/components/maps/markerTypes';
import { useLocale } from '@/localization/localeContext';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { useAboutFloorPlan } from '@/shared/floorPlans/useAboutFloorPlan';
import { useListedMarkerTypes, useLocationFilters } from './useLocationFilters';

export function FloorPlanLocationEntitiesFilterScreen() {
  const { eventId, floorPlanId } = useNavigationParams('FloorPlanLocationEntitiesFilter');
  const { translate } = useLocale();
  const { chosen, store } = useLocationFilters(floorPlanId);
  const markerTypes = useListedMarkerTypes();
  const about = useAboutFloorPlan();
  const close = useCloseFilters();
  return (
    <LoadedFilter state={chosen}>
      {(stored) => (
        <CheckboxFilterScreen
          options={markerTypes.map((id) => ({ id, text: translate(MARKER_TYPES_DATA[id].filterLabel) }))}
          initialSelections={stored}
          pageHeader="Filters-Labels-Filters"
          viewResultsLabel="FloorPlan-LocationType-Filters-Result-Button-Label"
          onClose={close}
          onViewResults={(selection) => {
            track(
              {
                id: 'location_filter_selected',
                ...about(floorPlanId),
                selectedFilters: selection.map(({ id }) => id),
              },
              eventId,
            );
            store(selection);
            close();
          }}
        />
      )}
    </LoadedFilter>
  );
}
