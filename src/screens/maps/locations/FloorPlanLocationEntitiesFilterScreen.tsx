import { track } from '@/account/analytics';
import { LoadableFilter } from '@/components/filters/LoadableFilter';
import { CheckboxFilterScreen } from '@/components/filters/listFilterScreens';
import { useCloseFilters } from '@/components/filters/useCloseFilters';
import { MARKER_TYPES_DATA } from '@/components/maps/markerTypes';
import { useLocale } from '@/localization/LocaleContext';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { useFloorPlanFactAttributes } from '@/shared/floorPlans/useFloorPlanFactAttributes';
import { useListedMarkerTypes, useLocationFilters } from './useLocationFilters';

export function FloorPlanLocationEntitiesFilterScreen() {
  const { eventId, floorPlanId } = useNavigationParams('FloorPlanLocationEntitiesFilter');
  const { translate } = useLocale();
  const { chosen, store } = useLocationFilters(floorPlanId);
  const markerTypes = useListedMarkerTypes();
  const about = useFloorPlanFactAttributes();
  const close = useCloseFilters();
  return (
    <LoadableFilter state={chosen}>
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
    </LoadableFilter>
  );
}
