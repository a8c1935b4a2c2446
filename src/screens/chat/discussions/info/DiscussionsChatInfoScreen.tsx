import { useNavigation } from '@react-navigation/native';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { DISCUSSION_DETAIL } from '@/graphql/operations/discussions';
import { EVENT_QUERY } from '@/graphql/operations/events';
import { useLocale } from '@/localization/LocaleContext';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { DiscussionStatus, getTextStatus, type TimeFrame } from '@/shared/discussions/textStatus';
import { DISCUSSIONS_SERVICE } from '../discussionsService';
import { withDiscussionsAccess } from '../withDiscussionsAccess';
import { DiscussionsChatInfoScreenView } from './DiscussionsChatInfoScreenView';

const DATE_PARTS = {
  weekday: 'long',
  month: 'long',
  day: 'numeric',
  hour: 'numeric',
  minute: '2-digit',
} as const;

function DiscussionsChatInfo() {
  const { discussionId } = useNavigationParams('DiscussionsChatInfo');
  const navigation = useNavigation();
  const { eventId } = useEventContext();
  const { locale, translate, formatDateTime } = useLocale();
  // The cache has only one entry for each discussion. A request without the locale would replace its translation.
  const { data, error } = useQuery(DISCUSSION_DETAIL, {
    variables: { id: discussionId ?? '', locale },
    context: DISCUSSIONS_SERVICE,
    fetchPolicy: 'cache-and-network',
    skip: !discussionId,
  });
  const event: TimeFrame = useQuery(EVENT_QUERY, { variables: { eventId } }).data?.event ?? {};
  const detail = data?.discussionDetail;

  function describeStatus(): string | undefined {
    if (!detail) return undefined;
    const own = { startDate: detail.textStartDate, endDate: detail.textEndDate };
    const status = getTextStatus(detail.textStatus, detail.type, event, own);
    if (status === DiscussionStatus.OVER) return translate('Discussions-Screen-Chat-Details-Status-Close');
    const { startDate, endDate } = detail.textCustomTimeFrameEnabled ? own : event;
    const isLive = status === DiscussionStatus.ACTIVE;
    const date = isLive ? endDate : startDate;
    if (!status || !date) return undefined;
    return translate(
      isLive
        ? 'Discussions-Screen-Chat-Details-Status-Live'
        : 'Discussions-Screen-Chat-Details-Status-Upcoming',
      { date: formatDateTime(date, DATE_PARTS, { ignoreTimeZoneHandling: true }) },
    );
  }

  return (
    <DiscussionsChatInfoScreenView
      title={detail?.title}
      description={detail?.description}
      status={describeStatus()}
      featuredLabel={detail?.isFeatured ? translate('Discussions-FeaturedTopic-Label') : undefined}
      hasError={!detail && (!!error || !discussionId)}
      onClose={() => navigation.goBack()}
      testID="discussions-chat-info-screen"
    />
  );
}

export const DiscussionsChatInfoScreen = withDiscussionsAccess(DiscussionsChatInfo);
