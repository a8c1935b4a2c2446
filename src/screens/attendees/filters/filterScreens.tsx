/*
 * Lets attendees pick options for a single question, or work through several from a menu. Both
 * screens merge stored filters with unsaved choices and write the result only through the handler
 * from useViewResults; onClose alone stores nothing. The menu passes its unsaved set to the
 * single-question screen and gets the new selection back through a callback, so the store stays
 * untouched while the user moves between the two.
 */
import { useState } from 'react';
import { LoadableFilter } from '@/components/filters/LoadableFilter';
import { CheckboxFilterScreen, MultiFilterScreen } from '@/components/filters/listFilterScreens';
import { useCloseFilters } from '@/components/filters/useCloseFilters';
import { useNavigation } from '@/components/navigationHooks';
import type { ActiveAttendeeFilters, FilterChange } from '@/graphql/operations/attendeeFilters';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { clearMoreFilters, getSelectedOptions } from './attendeeFilters';
import { useAttendeeFilters, useSaveAttendeeFilters } from './useAttendeeFilters';

const VIEW_RESULTS = 'AttendeeList-Filters-Modal-Button';

/**
 * Returns the handler of the button "View attendees". It stores the filters, reports them to analytics and closes the
 * screen. A second tap has no effect.
 */
function useViewResults(report?: (change: FilterChange) => void) {
  const navigation = useNavigation();
  const store = useSaveAttendeeFilters();
  const close = useCloseFilters();
  return (change: FilterChange) => {
    // close() takes the focus from this screen, so a further tap during the closing would
    // otherwise store and report the same change again.
    if (!navigation.isFocused()) return;
    // This isn't awaited. The screen closes at once, and a failed mutation is caught and logged
    // inside the function from useSaveAttendeeFilters.
    store(change.newFilters);
    report?.(change);
    close();
  };
}

/** Shows the options of one question. */
export function AttendeeSingleFilterScreen() {
  const { filter, filterMapping, selectedOtherActiveFilters, backToAllFilters, sendFilterAnalyticsHelper } =
    useNavigationParams('AttendeeFilter');
  const viewResults = useViewResults(sendFilterAnalyticsHelper);
  const close = useCloseFilters();
  const attendeeFilters = useAttendeeFilters();
  return (
    <LoadableFilter state={attendeeFilters}>
      {(stored) => {
        // Choices passed from the menu win over stored ones. Stored {q1: [a]} and passed {q1: [],
        // q2: [b]} give {q1: [], q2: [b]}, so a question that was cleared in the menu stays
        // cleared.
        const active = { ...stored, ...selectedOtherActiveFilters };
        return (
          <CheckboxFilterScreen
            options={(filter?.choices ?? []).map(({ id, text }) => ({ id, text: text ?? '' }))}
            pageHeaderTitle={filter?.filterName ?? ''}
            initialSelections={filter ? getSelectedOptions(active, filter) : []}
            viewResultsLabel={VIEW_RESULTS}
            backToAllFilters={
              filter && backToAllFilters && ((selection) => backToAllFilters(filter.questionId, selection))
            }
            onViewResults={(selection) => {
              if (!filter) return close();
              const newFilters = { ...active, [filter.questionId]: selection };
              // The change starts from the stored set, not the merged one, so choices made earlier
              // in the menu are still part of the difference that is reported.
              viewResults({ prevFilters: stored, newFilters, filterMapping: filterMapping ?? [filter] });
            }}
            onClose={close}
          />
        );
      }}
    </LoadableFilter>
  );
}

/** Shows the questions that have no chip on the filter bar. */
export function AttendeeMoreFiltersScreen() {
  const attendeeFilters = useAttendeeFilters();
  return (
    <LoadableFilter state={attendeeFilters}>{(stored) => <MoreFilters stored={stored} />}</LoadableFilter>
  );
}

function MoreFilters({ stored }: { stored: ActiveAttendeeFilters }) {
  const { filters = [], sendFilterAnalyticsHelper } = useNavigationParams('AttendeeMoreFilters');
  const navigation = useNavigation();
  const viewResults = useViewResults(sendFilterAnalyticsHelper);
  const closeFilters = useCloseFilters();
  // Undefined until the first edit, so the menu follows the stored filters up to then. After that
  // the edited set wins, even if all its lists are empty.
  const [edited, setEdited] = useState<ActiveAttendeeFilters>();
  const active = edited ?? stored;
  return (
    <MultiFilterScreen
      menuItems={filters.map((filter) => ({
        id: filter.questionId,
        text: filter.filterName ?? '',
        subMenuItems: getSelectedOptions(active, filter).map(({ text }) => text),
        filter,
      }))}
      openFilter={({ filter }) =>
        navigation.navigate('AttendeeFilter', {
          filter,
          filterMapping: filters,
          selectedOtherActiveFilters: active,
          sendFilterAnalyticsHelper,
          // Replaces the list of one question and keeps the rest of the set that was active when
          // the question was opened.
          backToAllFilters: (questionId, selection) => setEdited({ ...active, [questionId]: selection }),
        })
      }
      clearAllFilters={() => setEdited(clearMoreFilters(active, filters))}
      viewResultsLabel={VIEW_RESULTS}
      onViewResults={() => viewResults({ prevFilters: stored, newFilters: active, filterMapping: filters })}
      onClose={closeFilters}
    />
  );
}
