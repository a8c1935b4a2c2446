import { memo } from 'react';
import { View } from 'react-native';
import { useStylesContext } from '@/theme';
import { LightSurfaceThemeProvider } from '../blocks/BlockThemeProvider';
import { injectTestId } from '../testIds';
import { OwnQuestionIndicator } from './OwnQuestionIndicator';
import { type ChangeStatus, QuestionCardActions } from './QuestionCardActions';
import { QuestionCardAnswer } from './QuestionCardAnswer';
import { QuestionCardBody } from './QuestionCardBody';
import { QuestionCardFooter } from './QuestionCardFooter';
import { type QAQuestion, QAQuestionStatus } from './question';

export interface QAQuestionCardProps<Question extends QAQuestion> {
  question: Question;
  isModeratorView?: boolean;
  isOnline?: boolean;
  onUpVote?: (question: Question) => void;
  onApprove?: ChangeStatus;
  onDecline?: ChangeStatus;
  onDisplay?: (question: Question) => void;
  onWriteAnswer?: (question: Question) => void;
  onAttendeeNameClicked?: (attendeeId: string) => void;
  onAnswerExpanded?: (questionId: string) => void;
  onAnswerCollapsed?: (questionId: string) => void;
  testID?: string;
}

function Card<Question extends QAQuestion>({
  question,
  isModeratorView = false,
  isOnline = true,
  onUpVote,
  onApprove,
  onDecline,
  onDisplay,
  onWriteAnswer,
  onAttendeeNameClicked,
  onAnswerExpanded,
  onAnswerCollapsed,
  testID = 'QAQuestionCard',
}: QAQuestionCardProps<Question>) {
  const styles = useStylesContext().styles.cards.questionCard;
  const { id, text, answer, status, voteCount, isVoted, isOwner, displayDateTime, isCurrentQuestion } =
    question;
  const forQuestion = (callback?: (question: Question) => void) => callback && (() => callback(question));
  return (
    <LightSurfaceThemeProvider>
      <View {...injectTestId(testID)} style={[styles.container, styles.shadow]}>
        {isOwner && <OwnQuestionIndicator testID={`${testID}-top-left-mark`} />}
        <View style={styles.content}>
          <QuestionCardBody
            text={text}
            voteCount={voteCount}
            isVoted={isVoted}
            isOwner={isOwner}
            isModeratorView={isModeratorView}
            isOnline={isOnline}
            onUpVote={forQuestion(onUpVote)}
            testID={`${testID}-body`}
          />
          <QuestionCardFooter
            asker={question}
            isOwner={isOwner}
            hasAnswered={
              !isCurrentQuestion && (status === QAQuestionStatus.ANSWERED || Boolean(displayDateTime))
            }
            voteCount={isModeratorView && status !== QAQuestionStatus.PENDING ? voteCount : undefined}
            onAttendeeNameClicked={onAttendeeNameClicked}
            testID={`${testID}-footer`}
          />
          <QuestionCardAnswer
            // FlashList reuses a card for other questions. The key makes their answers start collapsed.
            key={id}
            answer={answer}
            onAnswerExpanded={() => onAnswerExpanded?.(id)}
            onAnswerCollapsed={() => onAnswerCollapsed?.(id)}
            testID={`${testID}-answer`}
          />
          {isModeratorView && (
            <QuestionCardActions
              id={id}
              status={status}
              isAnswered={Boolean(displayDateTime || answer)}
              isOnline={isOnline}
              onApprove={onApprove}
              onDecline={onDecline}
              onDisplay={forQuestion(onDisplay)}
              onWriteAnswer={forQuestion(onWriteAnswer)}
              testID={`${testID}-actions`}
            />
          )}
        </View>
      </View>
    </LightSurfaceThemeProvider>
  );
}

export const QAQuestionCard = memo(Card) as typeof Card;
