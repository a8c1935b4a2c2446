import { Pressable, Text, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { Badge1 } from '../badges/badgePresets';
import { injectTestId } from '../testIds';
import { type Asker, getAskerName, QUESTION_CARD_MAX_FONT_SCALE } from './question';

interface Props {
  asker: Asker;
  isOwner?: boolean;
  hasAnswered?: boolean;
  /** If undefined, the number of votes is hidden. */
  voteCount?: number;
  onAttendeeNameClicked?: (attendeeId: string) => void;
  testID: string;
}

export function QuestionCardFooter({
  asker,
  isOwner,
  hasAnswered,
  voteCount,
  onAttendeeNameClicked,
  testID,
}: Props) {
  const { translate } = useLocale();
  const styles = useStylesContext().styles.cards.questionCard.newFooter;
  const attendeeName = getAskerName(asker, translate);
  const nameId = `${testID}-attendee-name`;
  const line = {
    numberOfLines: 1,
    maxFontSizeMultiplier: QUESTION_CARD_MAX_FONT_SCALE,
    style: styles.attendee.text,
  };
  return (
    <View {...injectTestId(testID)} style={[styles.content, { alignItems: 'center' }]}>
      {Boolean(attendeeName || (isOwner && asker.isAnonymous)) && (
        <View {...injectTestId(nameId)} style={[styles.items, { flexShrink: 1 }]}>
          {isOwner ? (
            <Text {...injectTestId(`${nameId}-you-asked-label`)} {...line}>
              {translate('SessionQAScreen-You-Asked-Question')}
            </Text>
          ) : (
            <Pressable
              {...injectTestId(`${nameId}-clickable`)}
              role="button"
              aria-label={translate('SessionQAScreen-QuestionCard-AttendeeName-AccessibilityLabel', {
                attendeeName,
              })}
              accessibilityHint={translate('SessionQAScreen-QuestionCard-AttendeeName-AccessibilityHint')}
              hitSlop={12}
              onPress={() => onAttendeeNameClicked?.(asker.attendeeId ?? '')}
            >
              <Text {...line}>{attendeeName}</Text>
            </Pressable>
          )}
        </View>
      )}
      {voteCount !== undefined && (
        <View style={styles.items}>
          <Badge1 testID={`${testID}-tag-vote-count`}>
            {translate('SessionQAScreen-Vote', { votes: voteCount })}
          </Badge1>
        </View>
      )}
      {hasAnswered && (
        <View style={styles.items}>
          <Badge1 testID={`${testID}-tag-answered`}>
            {translate('SessionQAScreen-Moderator-Tab-Answered')}
          </Badge1>
        </View>
      )}
    </View>
  );
}
