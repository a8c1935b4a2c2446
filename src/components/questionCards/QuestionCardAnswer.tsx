import { View } from 'react-native';
import { useStylesContext } from '@/theme';
import { injectTestId } from '../testIds';
import { TruncatedText } from '../truncatedText/TruncatedText';

interface Props {
  answer?: string | null;
  onAnswerExpanded?: () => void;
  onAnswerCollapsed?: () => void;
  testID: string;
}

export function QuestionCardAnswer({ answer, onAnswerExpanded, onAnswerCollapsed, testID }: Props) {
  const styles = useStylesContext().styles.cards.questionCard.answer;
  if (!answer) return null;
  return (
    <View {...injectTestId(testID)} style={{ marginTop: styles.container.marginTop }}>
      <TruncatedText
        text={answer}
        textStyle={styles.text}
        numberOfLines={2}
        useIcon
        showSideBar
        enableClickableLinks
        onIconClicked={(expanded) => (expanded ? onAnswerExpanded : onAnswerCollapsed)?.()}
        testID={`${testID}-text`}
      />
    </View>
  );
}
