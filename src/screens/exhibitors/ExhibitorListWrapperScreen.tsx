import { useState } from 'react';
import { DelayedPlaceholder } from '@/components/placeholders/DelayedPlaceholder';
import { ApolloLoadingScreen } from '@/components/screen/stateScreens';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { useLocale } from '@/localization/LocaleContext';
import { CategoryListPlaceholder } from './categories/ExhibitorCategoryListScreen';
import { ExhibitorTabViewScreen } from './categories/ExhibitorTabViewScreen';
import { GET_CATEGORIES } from './exhibitorOperations';
import { ExhibitorListScreen } from './list/ExhibitorListScreen';
import { withExhibitorAccess } from './withExhibitorAccess';

/** Shows the exhibitors in tabs if the event has categories of exhibitors, otherwise in a plain list. */
function ExhibitorsPage() {
  const { eventId } = useEventContext();
  const { locale } = useLocale();
  const { data, error } = useQuery(GET_CATEGORIES, {
    variables: { eventId, locale },
    fetchPolicy: 'cache-and-network',
  });
  const [openedAt] = useState(Date.now);
  if (!data && !error)
    return (
      <ApolloLoadingScreen>
        <DelayedPlaceholder since={openedAt}>
          <CategoryListPlaceholder />
        </DelayedPlaceholder>
      </ApolloLoadingScreen>
    );

  const categories = data?.exhibitorCategories.filter(({ totalAssigned }) => (totalAssigned ?? 0) > 0) ?? [];
  return categories.length > 0 ? (
    <ExhibitorTabViewScreen exhibitorCategories={categories} />
  ) : (
    <ExhibitorListScreen />
  );
}

export const ExhibitorListWrapperScreen = withExhibitorAccess(ExhibitorsPage);
