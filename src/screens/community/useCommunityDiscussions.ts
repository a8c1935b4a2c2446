import { useQuery } from '@/graphql/client';
import { DISCUSSION_LIST } from '@/graphql/operations/discussions';
import { useLocale } from '@/localization/LocaleContext';
import { useEnhancedDiscussions } from '@/shared/discussions/useEnhancedDiscussions';
import { tryFetch } from '@/shared/refetch/tryFetch';

const NONE: never[] = [];

export function useCommunityDiscussions(isInUse: boolean) {
  const { locale } = useLocale();
  const { data, previousData, error, loading, refetch } = useQuery(DISCUSSION_LIST, {
    variables: { locale },
    context: { clientName: 'video-discussions' },
    fetchPolicy: 'cache-and-network',
    nextFetchPolicy: 'cache-first',
    skip: !isInUse,
  });
  const answer = data ?? previousData;
  return {
    discussions: useEnhancedDiscussions(answer?.discussionList?.discussions ?? NONE),
    /** A failed reload leaves the discussions as they were. */
    discussionsError: answer ? undefined : error,
    discussionsLoading: loading && !answer,
    refetchDiscussions(): void {
      if (isInUse) tryFetch(refetch);
    },
  };
}

export type CommunityDiscussion = ReturnType<typeof useCommunityDiscussions>['discussions'][number];
