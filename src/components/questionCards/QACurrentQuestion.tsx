import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { LightSurfaceThemeProvider } from '../blocks/BlockThemeProvider';
import { IconButton } from '../buttons/IconButton';
import { Icon } from '../icons/Icon';
import { injectTestId } from '../testIds';
import { QuestionCardAnswer } from './QuestionCardAnswer';
import { QuestionCardBody } from './QuestionCardBody';
import { QuestionCardFooter } from './QuestionCardFooter';
import type { QAQuestion } from './question';

interface Props extends Partial<QAQuestion> {
  isModeratorView?: boolean;
  isOnline?: boolean;
  onUnDisplay?: (questionId: string) => void;
  onAttendeeNameClicked?: (attendeeId: string) => void;
  testID?: string;
}

/**
 * The question that the live display shows. If there is none, moderators see how to select one, and attendees see
 * nothing.
 */
export const QACurrentQuestion = memo(function QACurrentQuestion({
  id = '',
  text,
  answer,
  voteCount = 0,
  isModeratorView = false,
  isOnline = true,
  onUnDisplay,
  onAttendeeNameClicked,
  testID = 'QACurrentQuestion',
  ...asker
}: Props) {
  const { translate } = useLocale();
  const styles = useStylesContext().styles.cards.questionCard.current;
  if (!text && !isModeratorView) return null;

  return (
    <LightSurfaceThemeProvider>
      <View {...injectTestId(testID)} style={[styles.container, styles.content]}>
        <Text
          {...injectTestId(`${testID}${text ? '' : '-empty'}-header`)}
          role="heading"
          style={styles.title}
        >
          {translate('SessionQAScreen-Section-Answering-Now')}
        </Text>
        {text ? (
          <>
            {isModeratorView && (
              <View style={layout.undisplay}>
                <IconButton
                  iconName="hide_display_medium"
                  disabled={!onUnDisplay || !isOnline}
                  onPress={() => onUnDisplay?.(id)}
                  accessibilityLabel={translate('SessionQAScreen-Action-UnDisplay')}
                  backgroundColor={styles.container.backgroundColor}
                  style={layout.button}
                  testID={`${testID}-undisplay-button`}
                />
              </View>
            )}
            <QuestionCardBody text={text} testID={`${testID}-body`} />
            <QuestionCardFooter
              asker={asker}
              voteCount={voteCount}
              onAttendeeNameClicked={onAttendeeNameClicked}
              testID={`${testID}-footer`}
            />
            <QuestionCardAnswer key={id} answer={answer} testID={`${testID}-answer`} />
          </>
        ) : (
          <View style={styles.flexContent}>
            <Icon
              {...injectTestId(`${testID}-empty-image`)}
              name="show_display_medium"
              {...styles.emptyStateIcon}
            />
            <Text {...injectTestId(`${testID}-empty-text`)} style={styles.emptyText}>
              {translate('SessionQAScreen-No-Current-Question')}
            </Text>
          </View>
        )}
      </View>
    </LightSurfaceThemeProvider>
  );
});

const layout = StyleSheet.create({
  undisplay: { position: 'absolute', top: 24, right: 16 },
  button: { minWidth: 24, height: 24 },
});
