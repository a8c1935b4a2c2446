/*
 * Decides what the chat area of a discussion shows, while joining the attendee to its channel.
 * `ChatContainer` checks the settings first and shows an error if they are incomplete.
 * `UsableChat` then runs the hooks for the connection, analytics and closing time, and afterwards
 * picks a view from the time status, the connection and the stream's availability. The first check
 * that matches wins, so their order is their priority.
 */
import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useCallback, useEffect, useState } from 'react';
import type { Event, LocalMessage } from 'stream-chat';
import { useNowAt } from '@/components/useNowAt';
import type { discussionDetailsFragment } from '@/graphql/operations/discussions';
import { toTime } from '@/services/dates';
import type { ResultOf } from '@/services/gql';
import { CHAT_STATUSES } from '../../chatConstants';
import { getKitViews } from '../../loadChat';
import type { ChatChannelViewProps } from '../channelView/ChatChannelView';
import {
  ChatClosedState,
  ChatErrorScreen,
  ChatNotOpenYetEmptyState,
  ChatSetupPlaceholder,
} from '../chatEmptyStates';
import { getClosingTime, getCurrentStatus } from '../chatTimes';
import { useRefetchAtClosingTime } from '../useDiscussion';
import type { AccessVerification } from './ChannelConnection';
import type { FactSubject } from './discussionFacts';
import { useChatAnalytics } from './useChatAnalytics';
import { useChatChannel } from './useChatChannel';

type ServiceSettings = NonNullable<ResultOf<typeof discussionDetailsFragment>['chatSettings']>;

/**
 * The service's settings are optional here, and the time range is replaced by one whose ends may
 * each be missing. `ChatContainer` narrows them before use.
 */
interface Settings
  extends Partial<Omit<ServiceSettings, 'timeRange'>>,
    Pick<ChatChannelViewProps, 'entity' | 'withImageUpload'> {
  timeRange: { startDate?: string; endDate?: string };
  additionalAnalyticsData: Omit<FactSubject, 'entity_id'>;
  loadingAuthorization: boolean;
  isChatModerator: boolean;
  verifyChatAccess: (entity: { entityId: string }) => Promise<AccessVerification | undefined>;
  onChatAction: (event: Event) => void;
}

interface Props {
  settings: Settings;
  /** Shown until the attendee has joined the channel. */
  placeholder: ReactNode;
  onError: () => void;
  testID: string;
}

/**
 * With the stream and both dates guaranteed by a separate component, its hooks can run
 * unconditionally. Hooks couldn't follow the early return in `ChatContainer`.
 */
type UsableProps = Props & { stream: NonNullable<Settings['stream']>; startDate: string; endDate: string };

/**
 * A chat that has all its settings. It connects even before the chat opens, so that attendees who wait for that are
 * already members.
 */
function UsableChat({ settings, stream, startDate, endDate, placeholder, onError, testID }: UsableProps) {
  const { entity, withImageUpload, loadingAuthorization, isChatModerator, verifyChatAccess } = settings;
  const { streamClient, isClientDown, channel, error } = useChatChannel(entity.id, stream.channelId, {
    loadingAuthorization,
    isChatModerator,
    verifyChat: verifyChatAccess,
  });
  useChatAnalytics(
    channel,
    { entity_id: entity.id, ...settings.additionalAnalyticsData },
    settings.onChatAction,
  );
  // `onError` should keep its identity between renders, because a new function is called again
  // while the error persists.
  useEffect(() => {
    if (error) onError();
  }, [error, onError]);

  useRefetchAtClosingTime(entity.id, endDate);
  const [thread, setThread] = useState<LocalMessage | null>(null);
  // Closes an open thread whenever the screen gains focus. Without `useCallback`, the effect would
  // run after each render and close a thread as soon as it opened.
  useFocusEffect(useCallback(() => setThread(null), []));

  // The two moments are those at which the status changes: the start, and one millisecond after
  // the end, as the chat is still open at the end itself.
  const status = getCurrentStatus(startDate, endDate, useNowAt([toTime(startDate), getClosingTime(endDate)]));
  // Comes before the connection checks, so attendees who are early see the opening time even if
  // joining is slow or has failed.
  if (status === CHAT_STATUSES.FUTURE) return <ChatNotOpenYetEmptyState startDateTime={startDate} />;
  if (isClientDown) return <ChatErrorScreen testID={`${testID}-error`} />;
  // A failed join has no view of its own here. `error` only reaches the caller through `onError`.
  if (!streamClient || !channel) return placeholder;
  if (!stream.isAvailable) return <ChatSetupPlaceholder testID={`${testID}-setup`} />;
  if (status === CHAT_STATUSES.PAST) return <ChatClosedState />;

  const { ChatChannelView } = getKitViews();
  return (
    <ChatChannelView
      chatClient={streamClient}
      channel={channel}
      thread={thread}
      setThread={setThread}
      withImageUpload={withImageUpload}
      entity={entity}
      endDate={endDate}
      testID={`${testID}-chat-component`}
    />
  );
}

/** The chat of a discussion, or the reason why it isn't available. */
export function ChatContainer(props: Props) {
  const { isEnabled, stream, timeRange } = props.settings;
  const { startDate, endDate } = timeRange;
  // Equal dates pass. A date that can't be parsed makes the comparison false and leads to the
  // error screen.
  if (isEnabled && stream && startDate && endDate && toTime(startDate) <= toTime(endDate)) {
    return <UsableChat {...props} stream={stream} startDate={startDate} endDate={endDate} />;
  }
  return <ChatErrorScreen testID={`${props.testID}-error`} />;
}
