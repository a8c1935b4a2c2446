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
  const result = data ?? previousData;
  return {
    discussions: useEnhancedDiscussions(result?.discussionList?.discussions ?? NONE),
    /** Undefined if discussions were loaded before, since they stay visible when loading them again fails. */
    discussionsError: result ? undefined : error,
    discussionsLoading: loading && !result,
    refetchDiscussions(): void {
      if (isInUse) tryFetch(refetch);
    },
  };
}

export type CommunityDiscussion = ReturnType<typeof useCommunityDiscussions>['discussions'][number];
