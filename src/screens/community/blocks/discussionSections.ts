const MOST_DISCUSSIONS = 3;

export interface RankedDiscussion {
  textStatus?: string | null;
  isFeatured?: boolean | null;
  hasVisited?: boolean | null;
  isRecommended?: boolean | null;
}

const GROUPS = ['featured', 'visited', 'recommended', 'active', 'upcoming'] as const;
const SECTIONS = ['featured', 'active', 'upcoming'] as const;

function groupOf({ textStatus, isFeatured, hasVisited, isRecommended }: RankedDiscussion) {
  if (textStatus !== 'ACTIVE' && textStatus !== 'UPCOMING') return undefined;
  if (isFeatured) return 'featured';
  if (textStatus === 'UPCOMING') return 'upcoming';
  if (hasVisited) return 'visited';
  return isRecommended ? 'recommended' : 'active';
}

function sectionOf(discussion: RankedDiscussion) {
  const group = groupOf(discussion);
  return group === 'featured' || group === 'upcoming' ? group : 'active';
}

/** The few discussions that matter most to the user now. No section is empty. */
export function toDiscussionSections<Discussion extends RankedDiscussion>(
  discussions: readonly Discussion[],
) {
  const ranked = GROUPS.flatMap((group) => discussions.filter((one) => groupOf(one) === group));
  const placed = ranked.slice(0, MOST_DISCUSSIONS);
  return SECTIONS.map((tag) => ({ tag, data: placed.filter((one) => sectionOf(one) === tag) })).filter(
    ({ data }) => data.length > 0,
  );
}
