import { useCloseFilters } from '@/components/filters/useCloseFilters';
import { useNavigation } from '@/components/navigationAccessors';
import { useEventContext } from '@/database/eventContext';
import { useUpdateUserExhibitorFiltersMutation } from '@/graphql/operations/exhibitorAccessors';
import type { ActiveExhibitorFilters } from '@/graphql/operations/exhibitors';
import { Logger } from '@/services/logging/logger';

const logger = new Logger('ExhibitorFilters');

/** Replaces the whole record. When that fails, the lists and their chip stay as they were. */
export function useStoreFilters(): (filters: ActiveExhibitorFilters) => void {
  const { eventId } = useEventContext();
  const [update] = useUpdateUserExhibitorFiltersMutation();
  return (activeExhibitorFilters) => {
    update({ variables: { eventId, user: { activeExhibitorFilters } } }).catch((error) =>
      logger.error('Could not store the filters', error),
    );
  };
}

/** What the ways out of a page of filters do. */
export function useFilterExits() {
  const navigation = useNavigation();
  const store = useStoreFilters();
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
