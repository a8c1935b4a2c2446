import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { IconButton } from '../buttons/IconButton';
import { TextButton } from '../buttons/TextButton';
import { injectTestId } from '../testIds';
import { QAQuestionStatus } from './question';

export type ChangeStatus = (questionId: string, status: QAQuestionStatus) => void;

interface Props {
  id: string;
  status?: QAQuestionStatus;
  isAnswered: boolean;
  isOnline: boolean;
  /** Called to approve a pending question, or to restore a declined one. */
  onApprove?: ChangeStatus;
  onDecline?: ChangeStatus;
  onDisplay?: () => void;
  onWriteAnswer?: () => void;
  testID: string;
}

const { APPROVED, ANSWERED, DECLINED, PENDING } = QAQuestionStatus;

/** A moderator's buttons for a question. Buttons without a callback are disabled. */
export function QuestionCardActions({
  id,
  status,
  isAnswered,
  isOnline,
  onApprove,
  onDecline,
  onDisplay,
  onWriteAnswer,
  testID,
}: Props) {
  const { translate } = useLocale();
  const { container, actions: styles } = useStylesContext().styles.cards.questionCard;
  const { color: _, paddingLeft: gap, ...buttonStyle } = styles.buttons.button;

  const pressing = (name: string, onPress?: () => void) => ({
    disabled: !onPress || !isOnline,
    onPress: () => onPress?.(),
    backgroundColor: container.backgroundColor,
    testID: `${testID}-${name}-button`,
  });
  const icon = (
    name: string,
    iconName: ComponentProps<typeof IconButton>['iconName'],
    label: string,
    onPress?: () => void,
  ) => (
    <IconButton
      {...pressing(name, onPress)}
      iconName={iconName}
      accessibilityLabel={label}
      hitSlop={10}
      style={buttonStyle}
    />
  );
  const approveAs = (next: QAQuestionStatus) => onApprove && (() => onApprove(id, next));
  const decline = icon(
    'decline',
    'decline_medium',
    translate('SessionQAScreen-Button-Decline-Accessibility'),
    onDecline && (() => onDecline(id, DECLINED)),
  );
  const formerStatus = isAnswered ? ANSWERED : APPROVED;

  return (
    <View {...injectTestId(testID)} style={[styles.content, { gap }]}>
      {status === PENDING && (
        <>
          {icon(
            'approve',
            'approve_medium',
            translate('SessionQAScreen-Button-Approve-Accessibility'),
            approveAs(APPROVED),
          )}
          {decline}
        </>
      )}
      {(status === APPROVED || status === ANSWERED) && (
        <>
          {decline}
          {icon(
            'write-answer',
            'edit_medium',
            translate(
              isAnswered
                ? 'SessionQAScreen-Button-Edit-Response-Accessibility'
                : 'SessionQAScreen-Button-Write-Response-Accessibility',
            ),
            onWriteAnswer,
          )}
          {icon(
            'display',
            'show_display_medium',
            translate('SessionQAScreen-Button-Display-Accessibility'),
            onDisplay,
          )}
        </>
      )}
      {status === DECLINED && (
        <TextButton
          {...pressing(`declined-to-${formerStatus}`, approveAs(formerStatus))}
          label={translate(
            isAnswered ? 'SessionQAScreen-Declined-To-Answered' : 'SessionQAScreen-Declined-To-Approved',
          )}
          style={{ height: 20 }}
        />
      )}
    </View>
  );
}
