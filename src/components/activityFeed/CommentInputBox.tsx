/*
 * Shows a text field beside a profile image, with a button that hands the typed text to the
 * caller. The text lives in this component's state, and a press leaves it there, so what follows
 * is up to the caller. The given comment text plays two parts: it fills the field at first, and it
 * selects the label for submitting an edit or creating a comment.
 */
import { useContext, useState } from 'react';
import { TextInput, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { ThemeContext, useStylesContext } from '@/theme';
import { TextButton } from '../buttons/TextButton';
import { injectTestId } from '../testIds';
import { ProfileImage } from './userBars';

interface Props {
  profileImage?: string;
  /**
   * Gets the text as typed, without trimming. It isn't called with an empty text, because the
   * button is then disabled, but spaces alone do count as text.
   */
  onClick: (text: string) => void;
  /** The text of the comment to edit, or an empty text for a new comment. */
  commentBoxText?: string;
  /**
   * Also the prefix for the inner parts: the default gives "CommentInputBox-CommentTextBox" for
   * the field and "CommentInputBox-CommentPostButton" for the button.
   */
  testID?: string;
}

/** The field for writing a comment. Only the component gallery shows activity feeds. */
export function CommentInputBox({
  profileImage,
  onClick,
  commentBoxText = '',
  testID = 'CommentInputBox',
}: Props) {
  const { translate } = useLocale();
  const { platform, secondary } = useContext(ThemeContext).theme.colors;
  const styles = useStylesContext().styles.activityFeeds.commentInputBox;
  // The prop is read on the first render only. If it changes later, the button's label follows but
  // the field keeps its text; a different `key` is needed to load another comment.
  const [text, setText] = useState(commentBoxText);
  // Also used as the accessibility label, so that the field keeps its name for screen readers once
  // the placeholder has given way to text.
  const placeholder = translate('ActivityFeeds-CommentInputBox-PlaceHolder-Text');
  return (
    <View {...injectTestId(testID)} style={styles.container}>
      <View style={styles.defaultSection}>
        <View style={styles.profileImageContainer}>
          <ProfileImage image={profileImage} style={styles.profileImage} />
        </View>
        <View style={styles.inputTextContainer}>
          <TextInput
            {...injectTestId(`${testID}-CommentTextBox`)}
            multiline
            maxLength={1000}
            aria-label={placeholder}
            placeholder={placeholder}
            value={text}
            onChangeText={setText}
            style={styles.textInputBox}
          />
        </View>
        <View style={[styles.textButtonContainer, { width: 'auto', justifyContent: 'center' }]}>
          <TextButton
            label={translate(
              commentBoxText
                ? 'Profile-ConsentScreen-Submit-Button'
                : 'ActivityFeeds-CreatePost-Header-Action',
            )}
            backgroundColor={platform.surface1}
            textColor={secondary}
            disabled={!text}
            onPress={() => onClick(text)}
            testID={`${testID}-CommentPostButton`}
          />
        </View>
      </View>
    </View>
  );
}
