import { useCallback } from 'react';
import { LightSurfaceThemeProvider } from '@/components/blocks/BlockThemeProvider';
import { QAQuestionList } from '@/components/lists/questionLists';
import { QACurrentQuestion } from '@/components/questionCards/QACurrentQuestion';
import { QAQuestionCard, type QAQuestionCardProps } from '@/components/questionCards/QAQuestionCard';
import type { HeaderBindings } from '@/components/screen/AnimatedScreen';
import { OfflineSnackbarSpacer } from '@/components/snackbar/OfflineSnackbar';
import { EmptyStateFull } from '@/components/states/EmptyStateFull';
import { useLocale } from '@/localization/LocaleContext';
import type { SortKey } from '@/shared/liveQA/constants';
import { useStylesContext } from '@/theme';
import { QASortLabel } from '../QASortButton';
import type { attendeeScreenDataFormatter, ListedQuestion } from '../screenDataFormatters';
import { attendeeTestIds } from './testIds';

type CardProps = Pick<
  QAQuestionCardProps<ListedQuestion>,
  'isOnline' | 'onUpVote' | 'onAttendeeNameClicked' | 'onAnswerCollapsed' | 'onAnswerExpanded'
>;

interface Props extends HeaderBindings {
  questions: ReturnType<typeof attendeeScreenDataFormatter>;
  /** Must be memoized: every card renders again when the object changes. */
  cardProps: CardProps;
  sortKey: SortKey;
  hasEnded: boolean;
  /** The height that the list leaves free at its end for the ask button. */
  verticalOffsetFAB: number;
  onRefresh: () => Promise<unknown>;
}

export function QAAttendeeView({
  questions: { displayedQuestion, attendeeQuestions },
  cardProps,
  sortKey,
  hasEnded,
  verticalOffsetFAB,
  ...scrolling
}: Props) {
  const { translate } = useLocale();
  const { screenArea } = useStylesContext().styles.screens.sessionQA;
  const renderCard = useCallback(
    ({ item }: { item: ListedQuestion }) => <QAQuestionCard {...cardProps} question={item} />,
    [cardProps],
  );
  return (
    <LightSurfaceThemeProvider>
      <QAQuestionList
        {...scrolling}
        data={attendeeQuestions}
        renderCard={renderCard}
        style={screenArea}
        footerHeightOffset={verticalOffsetFAB}
        listFooterComponent={<OfflineSnackbarSpacer />}
        testID={attendeeTestIds.LIST}
        ListHeaderComponent={
          <>
            <QACurrentQuestion
              {...displayedQuestion}
              onAttendeeNameClicked={cardProps.onAttendeeNameClicked}
              testID={attendeeTestIds.CURRENT_QUESTION}
            />
            {attendeeQuestions.length > 0 && <QASortLabel sortKey={sortKey} />}
          </>
        }
        ListEmptyComponent={
          displayedQuestion ? null : (
            <EmptyStateFull
              illustrationKey="message_placeholder"
              title={translate(
                hasEnded
                  ? 'SessionQAScreen-No-Question-Session-Ended-Title'
                  : 'SessionQAScreen-No-Question-Title',
              )}
              subtitle={translate(
                hasEnded
                  ? 'SessionQAScreen-No-Question-Session-Ended-Subtitle'
                  : 'SessionQAScreen-No-Question-Subtitle-Attendee',
              )}
              testID={attendeeTestIds.EMPTY_STATE}
            />
          )
        }
      />
    </LightSurfaceThemeProvider>
  );
}
