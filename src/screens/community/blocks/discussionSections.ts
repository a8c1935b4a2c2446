import { groupDiscussions, type RankedDiscussion } from '@/shared/discussions/discussionGroups';

const MAX_DISCUSSIONS = 3;

const SECTIONS = ['featured', 'active', 'upcoming'] as const;

function sectionOf({ isFeatured, textStatus }: RankedDiscussion) {
  if (isFeatured) return 'featured';
  return textStatus === 'UPCOMING' ? 'upcoming' : 'active';
}

/** Returns the few discussions that are most relevant to the user now, in sections. Leaves out empty sections. */
export function toDiscussionSections<Discussion extends RankedDiscussion>(
  discussions: readonly Discussion[],
) {
  const placed = groupDiscussions(discussions)
    .flatMap(({ data }) => data)
    .slice(0, MAX_DISCUSSIONS);
  return SECTIONS.map((tag) => ({ tag, data: placed.filter((one) => sectionOf(one) === tag) })).filter(
    ({ data }) => data.length > 0,
  );
}
