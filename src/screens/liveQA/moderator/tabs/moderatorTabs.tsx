import { useCallback } from 'react';
import { Text, View } from 'react-native';
import { QACurrentQuestion } from '@/components/questionCards/QACurrentQuestion';
import { injectTestId } from '@/components/testIds';
import type { Question } from '@/graphql/operations/liveQA';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { QASortLabel } from '../../QASortButton';
import {
  answeredScreenDataFormatter,
  approvedScreenDataFormatter,
  declinedScreenDataFormatter,
  type ListedQuestion,
  pendingScreenDataFormatter,
} from '../../screenDataFormatters';
import { moderatorTestIds } from '../testIds';
import { QAModeratorTab } from './QAModeratorTab';
import { useOnEndReached } from './useOnEndReached';
import { type ModeratorTabProps, withModeratorActions } from './withModeratorActions';

const bindList = (tab: ModeratorTabProps) => ({
  // Checks the questions of all tabs: this tab may be empty although attendees have asked questions.
  didEndInSilence: tab.didSessionEnd && !tab.data?.qaQuestions?.questions.length,
  isOnline: tab.isOnline,
  isApproveDisabled: tab.hasReachedLimitation,
  listBanner: tab.banner,
  onUpdateQuestionStatus: tab.mutateStatus,
  onAttendeeNameClicked: tab.onAttendeeNameClicked,
});

function AutoModerationNotice() {
  const { translate } = useLocale();
  const styles = useStylesContext().styles.emptyState.inline;
  return (
    <View style={[styles.container, styles.autoModerate]}>
      <Text
        {...injectTestId(`${moderatorTestIds.PENDING}-auto-moderation-message`)}
        maxFontSizeMultiplier={1.5}
        style={[styles.content.subtitle.text, { flexShrink: 1 }]}
      >
        {translate('SessionQAScreen-Moderator-Tab-Pending-Auto-Moderation')}
      </Text>
    </View>
  );
}

export const QAPendingTab = withModeratorActions(function PendingTab(tab) {
  const measuring = useOnEndReached(tab.activeRoute && tab.badged ? tab.clearBadge : undefined);
  const questions = pendingScreenDataFormatter(tab.data, tab.attendeeId);
  return (
    <>
      {tab.isAutoModerated && <AutoModerationNotice />}
      <QAModeratorTab
        {...bindList(tab)}
        {...measuring}
        emptyStateMode={tab.isAutoModerated ? 'blank' : 'pending'}
        questions={questions}
        // Keeps the scroll position when the list changes. New questions are added at the end here, so none stays
        // hidden above the visible ones.
        maintainVisibleContentPosition={{ disabled: false }}
        testID={moderatorTestIds.PENDING}
      />
    </>
  );
});

interface DisplayableProps {
  tab: ModeratorTabProps;
  emptyStateMode: 'approved' | 'answered';
  questions: ListedQuestion[];
  displayedQuestion?: Question;
  testID: string;
}

/**
 * A list of questions that moderators can display on the room's screen. The displayed question stands above the list.
 */
function DisplayableQuestions({ tab, displayedQuestion, ...list }: DisplayableProps) {
  const { mutateCurrentQuestion } = tab;
  const display = useCallback(
    (question: Question) => mutateCurrentQuestion(false, question),
    [mutateCurrentQuestion],
  );
  return (
    <QAModeratorTab
      {...bindList(tab)}
      {...list}
      displayedId={displayedQuestion?.id}
      onDisplay={display}
      onWriteAnswer={tab.onWriteAnswer}
      listHeaderComponent={
        <>
          <QACurrentQuestion
            {...displayedQuestion}
            isModeratorView
            isOnline={tab.isOnline}
            onUnDisplay={(id) => mutateCurrentQuestion(true, { id })}
            onAttendeeNameClicked={tab.onAttendeeNameClicked}
            testID={`${list.testID}-current-question`}
          />
          <QASortLabel sortKey={tab.sortKey} />
        </>
      }
    />
  );
}

export const QAApprovedTab = withModeratorActions(function ApprovedTab(tab) {
  const { displayedQuestion, approvedQuestions } = approvedScreenDataFormatter(
    tab.data,
    tab.attendeeId,
    tab.sortKey,
  );
  return (
    <DisplayableQuestions
      tab={tab}
      emptyStateMode="approved"
      questions={approvedQuestions}
      displayedQuestion={displayedQuestion}
      testID={moderatorTestIds.APPROVED}
    />
  );
});

export const QAAnsweredTab = withModeratorActions(function AnsweredTab(tab) {
  const { displayedQuestion, answeredQuestions } = answeredScreenDataFormatter(
    tab.data,
    tab.attendeeId,
    tab.sortKey,
  );
  return (
    <DisplayableQuestions
      tab={tab}
      emptyStateMode="answered"
      questions={answeredQuestions}
      displayedQuestion={displayedQuestion}
      testID={moderatorTestIds.ANSWERED}
    />
  );
});

export const QADeclinedTab = withModeratorActions(function DeclinedTab(tab) {
  return (
    <QAModeratorTab
      {...bindList(tab)}
      emptyStateMode="declined"
      questions={declinedScreenDataFormatter(tab.data, tab.attendeeId, tab.sortKey)}
      listHeaderComponent={<QASortLabel sortKey={tab.sortKey} />}
      testID={moderatorTestIds.DECLINED}
    />
  );
});
