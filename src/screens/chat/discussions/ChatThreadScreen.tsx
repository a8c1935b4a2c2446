import { useEffect } from 'react';
import { useLeaveScreen } from '@/components/navigationHooks';
import { AnimatedScreen } from '@/components/screen/AnimatedScreen';
import { BelowHeader } from '@/components/screen/bodies';
import { useNowAt } from '@/components/useNowAt';
import { NavigationActions } from '@/navigation/navigationActions';
import type { RouteParams } from '@/navigation/routeParams';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { getKitViews } from '../loadChat';
import { ChatClosedState } from './chatEmptyStates';
import { getClosingTime } from './chatTimes';
import { discussionTestIds } from './testIds';
import { useDiscussion } from './useDiscussion';
import { withDiscussionsAccess } from './withDiscussionsAccess';

type Thread = RouteParams['ChatThread'];

/** Whether the screen was opened from a discussion. The parameters of a link can't contain functions. */
const isFromRoom = (params: Partial<Thread>): params is Thread => typeof params.setThread === 'function';

function Replies({ chatClient, channel, thread, setThread, additionalProps: { title, ...room } }: Thread) {
  // The discussion's screen, which is still open below this one, loads the discussion again shortly before its chat
  // closes.
  const { endDate = room.endDate } = useDiscussion(room.entity.id, 'cache-first').timeRange;
  const closingTime = getClosingTime(endDate);
  const isClosed = useNowAt([closingTime]) >= closingTime;
  useEffect(() => {
    setThread(thread);
    return () => setThread(null);
  }, [thread, setThread]);

  const { ChatChannelView } = getKitViews();
  return (
    <AnimatedScreen title={title || ' '}>
      {({ headerHeight }) => (
        <BelowHeader headerHeight={headerHeight}>
          {isClosed ? (
            <ChatClosedState />
          ) : (
            <ChatChannelView
              {...room}
              endDate={endDate}
              key={thread.id}
              isThread
              chatClient={chatClient}
              channel={channel}
              thread={thread}
              setThread={setThread}
              testID={discussionTestIds.THREAD}
            />
          )}
        </BelowHeader>
      )}
    </AnimatedScreen>
  );
}

function BackToRoom() {
  useEffect(useLeaveScreen());
  return null;
}

function ChatThread() {
  const params = useNavigationParams('ChatThread');
  const hasThread = isFromRoom(params);
  useEffect(() => {
    if (!hasThread) NavigationActions.pageVisibilityRedirect();
  }, [hasThread]);
  if (!hasThread) return null;
  // After another login, only the discussion's screen below this one has a channel that still works.
  return params.channel.disconnected ? <BackToRoom /> : <Replies {...params} />;
}

/** The replies to a message of a discussion. */
export const ChatThreadScreen = withDiscussionsAccess(ChatThread);
