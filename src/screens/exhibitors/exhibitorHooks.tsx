/*
 * Hooks that the exhibitor screens share: opening an exhibitor, choosing the sort order, loading
 * one category and showing the banners above a list. They take the event and the language from
 * context, so a screen passes in at most a category id.
 */
import { useApolloClient } from '@apollo/client/react';
import { type ReactElement, useCallback, useState } from 'react';
import { LightSurfaceThemeProvider } from '@/components/blocks/BlockThemeProvider';
import { Carousel } from '@/components/carousel/Carousel';
import { useExternalWebview } from '@/components/links/useExternalWebview';
import { useLinkPress } from '@/components/links/useLinkPress';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { navigateForBannerCTA } from '@/shared/banners/navigateForBannerCTA';
import { useBannerSettings } from '@/shared/banners/useBannerSettings';
import { GET_CATEGORY } from './exhibitorOperations';
import { type ExhibitorSortOption, getExhibitorSortOptions } from './exhibitorRows';

export function useOpenExhibitor(): (exhibitorId: string) => void {
  const { environment, eventId } = useEventContext();
  // The callback keeps its identity until the environment or event changes, so rows that receive
  // it needn't render again.
  return useCallback(
    (exhibitorId) => NavigationActions.openExhibitorDetail(environment, eventId, exhibitorId),
    [environment, eventId],
  );
}

export function useExhibitorSort() {
  const options = getExhibitorSortOptions(useLocale().translate);
  const [chosenKey, setChosenKey] = useState<ExhibitorSortOption['key']>('name');
  // The state holds just the key because the options are rebuilt with translated labels on each
  // render. Looking the option up again gives it the current language's label.
  const sortOption: ExhibitorSortOption = options.find(({ key }) => key === chosenKey) ?? options[0];
  return { options, sortOption, onSort: ({ key }: ExhibitorSortOption) => setChosenKey(key) };
}

export function useExhibitorCategory(categoryId: string | undefined) {
  const { eventId } = useEventContext();
  const { locale } = useLocale();
  const query = useQuery(GET_CATEGORY, {
    variables: { eventId, categoryId, locale },
    skip: !categoryId,
    fetchPolicy: 'cache-and-network',
  });
  // A category that doesn't exist gives an empty list, so `category` is undefined while
  // `isLoading` is false. Without an id the query is skipped and nothing counts as loading; with
  // one, loading ends at the first data or error, and a later refetch doesn't bring it back while
  // there is data.
  return {
    query,
    category: query.data?.exhibitorCategories[0],
    isLoading: Boolean(categoryId) && !query.data && !query.error,
  };
}

export function useBannerCarousel(): ReactElement | undefined {
  const { environment, eventId } = useEventContext();
  const client = useApolloClient();
  const openOutside = useExternalWebview();
  const pressLink = useLinkPress();
  const openWebPage = (url: string) => pressLink(() => openOutside(url));
  const banners = useBannerSettings(eventId, 'EXHIBITOR_LIST', null);
  // This return must stay below all the hooks, since React needs the same hooks in each render.
  // Callers get undefined and not an empty carousel, so they can leave out the space for it.
  if (banners.length === 0) return undefined;
  return (
    <LightSurfaceThemeProvider>
      <Carousel
        items={banners}
        ctaCallback={(banner: (typeof banners)[number]) =>
          navigateForBannerCTA(environment, eventId, openWebPage, banner, client)
        }
      />
    </LightSurfaceThemeProvider>
  );
}
