import { overrideExhibitorCategoriesTranslation } from '@/database/content/translatedContent';
import { getExhibitorCategories } from '@/database/exhibitors/exhibitorQueries';
import { getFieldEvictionMonitor } from '../../cache/cacheMonitors';
import { ExhibitorCategoryType } from '../../enums/exhibitors';
import { getModel } from '../../resolverFramework/models';
import type { ResolverContext, ResolverModule } from '../../resolverFramework/resolverContext';
import { getAssetUrl } from './assetUrl';

interface PreviewLogo {
  id: string;
  name: string | null;
  logoUrl: string | null;
}

declare module '@/services/gql' {
  interface LocalScalars {
    CategoryPreviewExhibitor: PreviewLogo;
  }
}

interface CategoryArgs {
  eventId: string;
  categoryId?: string | null;
  limit?: number | null;
  locale?: string | null;
}

const getDefaults = () => ({
  id: '',
  name: '',
  description: '',
  totalAssigned: 0,
  displayOrder: 0,
  displayType: '',
  bannerImageId: null,
  assignedExhibitors: [],
  previewExhibitors: [],
});

/** Returns categories with either their banner or the logos of some of their exhibitors. */
async function exhibitorCategoriesResolver(
  _root: object,
  { eventId, categoryId, limit, locale }: CategoryArgs,
  context: ResolverContext,
) {
  const toImage = (kind: string, imageId: string) => getAssetUrl(context.environment, eventId, kind, imageId);
  const rows = await getExhibitorCategories(context.eventDatabase, categoryId, limit ?? undefined);
  const categories = await overrideExhibitorCategoriesTranslation(rows, context, locale);

  return categories.map((category) => {
    const { displayType, bannerImageId = '', previewExhibitorsDetails } = category;
    const toLogo = ({
      id,
      name = null,
      profileId,
    }: (typeof previewExhibitorsDetails)[number]): PreviewLogo => ({
      logoUrl: profileId ? toImage('exhibitorprofile', profileId) : null,
      id,
      name,
    });
    const pictures =
      displayType === ExhibitorCategoryType.Banner
        ? {
            bannerImage: bannerImageId && toImage('exhibitorcategory', bannerImageId),
            previewExhibitorsDetails: [],
          }
        : { bannerImage: null, previewExhibitorsDetails: previewExhibitorsDetails.map(toLogo) };
    return getModel({ ...category, ...pictures }, getDefaults(), 'ExhibitorCategory');
  });
}

export const exhibitorCategoryResolvers: ResolverModule = {
  Query: { exhibitorCategories: exhibitorCategoriesResolver },
  monitors: [
    getFieldEvictionMonitor(
      { Query: ['exhibitorCategories'] },
      'ExhibitorCategory',
      'ExhibitorCategoryTranslation',
      'Exhibitor',
      'SelectedLocale',
    ),
  ],
};
