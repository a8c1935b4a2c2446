import { useCloseFilters } from '@/components/filters/useCloseFilters';
import { useNavigation } from '@/components/navigationHooks';
import { useEventContext } from '@/database/eventContext';
import { useUpdateUserExhibitorFiltersMutation } from '@/graphql/operations/exhibitorFilterHooks';
import type { ActiveExhibitorFilters } from '@/graphql/operations/exhibitors';
import { Logger } from '@/services/logging/logger';

const logger = new Logger('ExhibitorFilters');

/** Replaces the whole record. When that fails, the lists and their chip stay as they were. */
export function useSaveExhibitorFilters(): (filters: ActiveExhibitorFilters) => void {
  const { eventId } = useEventContext();
  const [update] = useUpdateUserExhibitorFiltersMutation();
  return (activeExhibitorFilters) => {
    update({ variables: { eventId, user: { activeExhibitorFilters } } }).catch((error) =>
      logger.error('Could not store the filters', error),
    );
  };
}

/** What the ways out of a page of filters do. */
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
