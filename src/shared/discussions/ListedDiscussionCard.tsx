import {
  type DiscussionCardProps,
  DiscussionsFeaturedCard,
} from '@/components/discussions/DiscussionsFeaturedCard';
import type { discussionListFragment } from '@/graphql/operations/discussions';
import { useLocale } from '@/localization/LocaleContext';
import type { ResultOf } from '@/services/gql';

export type ListedDiscussion = ResultOf<typeof discussionListFragment>;

type Props = Pick<DiscussionCardProps, 'onPress' | 'testID'> & { discussion: ListedDiscussion };

export function ListedDiscussionCard({ discussion, ...others }: Props) {
  const { translate } = useLocale();
  return (
    <DiscussionsFeaturedCard
      id={discussion.id}
      title={discussion.title ?? ''}
      description={discussion.description}
      featuredLabel={discussion.isFeatured ? translate('Discussions-FeaturedTopic-Label') : undefined}
      textStatus={discussion.textStatus}
      startDate={discussion.textStartDate}
      endDate={discussion.textEndDate}
      participants={discussion.textParticipants}
      totalParticipantsCount={discussion.textParticipantCount}
      {...others}
    />
  );
}
