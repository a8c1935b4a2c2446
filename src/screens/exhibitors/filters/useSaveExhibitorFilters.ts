import { useCloseFilters } from '@/components/filters/useCloseFilters';
import { useNavigation } from '@/components/navigationHooks';
import { useEventContext } from '@/database/eventContext';
import { useUpdateUserExhibitorFiltersMutation } from '@/graphql/operations/exhibitorFilterHooks';
import type { ActiveExhibitorFilters } from '@/graphql/operations/exhibitors';
import { Logger } from '@/services/logging/logger';

const logger = new Logger('ExhibitorFilters');

/** Returns the function that stores all filters. If that fails, the lists and their filter chip stay as they were. */
export function useSaveExhibitorFilters(): (filters: ActiveExhibitorFilters) => void {
  const { eventId } = useEventContext();
  const [update] = useUpdateUserExhibitorFiltersMutation();
  return (activeExhibitorFilters) => {
    update({ variables: { eventId, user: { activeExhibitorFilters } } }).catch((error) =>
      logger.error('Could not store the filters', error),
    );
  };
}

/** Returns the functions that close a screen of filters, with or without storing them. */
export function useFilterScreenActions() {
  const navigation = useNavigation();
  const store = useSaveExhibitorFilters();
  const close = useCloseFilters();
  return {
    close,
    viewResults(filters: ActiveExhibitorFilters) {
      if (!navigation.isFocused()) return;
      store(filters);
      close();
    },
  };
}
