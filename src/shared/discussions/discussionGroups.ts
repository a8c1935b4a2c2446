export interface RankedDiscussion {
  textStatus?: string | null;
  isFeatured?: boolean | null;
  hasVisited?: boolean | null;
  isRecommended?: boolean | null;
}

const TAGS = ['featured', 'visited', 'recommended', 'active', 'upcoming'] as const;

function tagOf({ textStatus, isFeatured, hasVisited, isRecommended }: RankedDiscussion) {
  if (textStatus !== 'ACTIVE' && textStatus !== 'UPCOMING') return undefined;
  if (isFeatured) return 'featured';
  if (textStatus === 'UPCOMING') return 'upcoming';
  if (hasVisited) return 'visited';
  return isRecommended ? 'recommended' : 'active';
}

/** Groups active and upcoming discussions by tag, the most important to the user first. Leaves out empty groups. */
export const groupDiscussions = <Discussion extends RankedDiscussion>(discussions: readonly Discussion[]) =>
  TAGS.map((tag) => ({ tag, data: discussions.filter((one) => tagOf(one) === tag) })).filter(
    ({ data }) => data.length > 0,
  );
