import { StyleSheet, Text, View } from 'react-native';
import type { AppTheme } from '@/theme';
import { getCardContainerStyles, getCardTextColor } from '../cards/cardStyles';
import { ItemSeparator } from '../contacts/separators';
import { useThemedStyles } from '../useThemedStyles';

export interface FilterAnswer {
  questionId: string;
  filterName: string | null;
  value: readonly string[] | null;
}

function answerStyles(theme: AppTheme) {
  const color = getCardTextColor(theme);
  return StyleSheet.create({
    card: { ...getCardContainerStyles(theme), marginBottom: 16, paddingVertical: 16 },
    separator: { marginVertical: 24, marginLeft: 0, backgroundColor: theme.colors.borderSoft, opacity: 0.1 },
    question: { ...theme.text.caption1, color, marginBottom: 16 },
    answer: { ...theme.text.body1, color, opacity: 0.7 },
  });
}

/** An attendee's answers to the questions by which the list of attendees can be filtered. */
export function FilterAnswers({ items }: { items?: readonly FilterAnswer[] }) {
  const look = useThemedStyles(answerStyles);
  if (!items?.length) return null;
  return (
    <View style={look.card} testID="filter-questions">
      {items.map(({ questionId, filterName, value }, position) => (
        <View key={questionId}>
          {position > 0 && <ItemSeparator style={look.separator} />}
          <Text style={look.question}>{filterName}</Text>
          {value?.map((answer) => (
            <Text key={answer} style={look.answer}>
              {value.length === 1 ? answer : `• ${answer}`}
            </Text>
          ))}
        </View>
      ))}
    </View>
  );
}
