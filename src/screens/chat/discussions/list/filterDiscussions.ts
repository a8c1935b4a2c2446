import type { TextKey } from '@/localization/textKey';
import { groupDiscussions, type RankedDiscussion } from '@/shared/discussions/discussionGroups';

const TITLES = {
  visited: 'Discussions-Screen-Main-Section-Header-Visited',
  recommended: 'Discussions-Screen-Main-Section-Header-Recommended',
  active: 'Discussions-Screen-Main-Section-Header-More',
  upcoming: 'Discussions-Screen-Main-Section-Header-Upcoming',
} as const;

export interface DiscussionSection<Discussion> {
  tag: 'featured' | keyof typeof TITLES;
  data: Discussion[];
  title?: string;
  /** Position among the sections that have a title. */
  sectionIndex?: number;
  isFeatured?: boolean;
  isUpcoming?: boolean;
}

export function filterDiscussions<Discussion extends RankedDiscussion>(
  discussions: readonly Discussion[],
  translate: (key: TextKey) => string,
): DiscussionSection<Discussion>[] {
  const groups = groupDiscussions(discussions);
  const untitled = Number(groups[0]?.tag === 'featured');
  return groups.map(({ tag, data }, position) =>
    tag === 'featured'
      ? { tag, data, isFeatured: true }
      : {
          tag,
          data,
          title: translate(TITLES[tag]),
          sectionIndex: position - untitled,
          isUpcoming: tag === 'upcoming',
        },
  );
}
