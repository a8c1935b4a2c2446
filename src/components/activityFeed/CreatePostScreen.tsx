/*
 * Puts together a screen from a header, the author's image and details, a text box and a footer.
 * The draft is kept in state here: the text box shows it and reports each change back. The
 * caller's remaining props go to the header as they are, while the handlers for photos and videos
 * go to the footer.
 */
import { useContext, useState } from 'react';
import { View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { ThemeContext, useStylesContext } from '@/theme';
import { TextBox } from '../textInputs/textInputPresets';
import { PostFooter, type PostFooterProps, PostHeader, type PostHeaderProps } from './postBars';
import { ProfileImage, UserDetailsForBar } from './userBars';

/**
 * Built from the props of the header and the footer, so a change to their types carries over to
 * this screen. `isNavigationEnabled` is left out, so callers can't set it here.
 */
interface Props
  extends Omit<PostHeaderProps, 'isNavigationEnabled'>,
    Pick<PostFooterProps, 'onPressPhotoAlbum' | 'onPressVideo'> {
  /** The initial text of the post. */
  text?: string;
  /**
   * The name is required, while the designation and the image may be missing.
   */
  userName: string;
  userDesignation?: string;
  profileImage?: string;
}

/** The screen for writing a post. Only the component gallery shows activity feeds. */
export function CreatePostScreen({
  text: firstText = '',
  userName,
  userDesignation,
  profileImage,
  onPressPhotoAlbum,
  onPressVideo,
  ...header
}: Props) {
  const { translate } = useLocale();
  const { surface1 } = useContext(ThemeContext).theme.colors.platform;
  // The profile image takes its style from `postUserBar` rather than from this screen's own group,
  // so a change to that style shows here too.
  const { screens, postUserBar } = useStylesContext().styles.activityFeeds;
  const styles = screens.createPost;
  // `firstText` only sets the draft on the first render. A later change of the prop doesn't
  // overwrite what the user has typed.
  const [text, setText] = useState(firstText);
  // Serves as both the placeholder and the accessibility label, which still names the field when
  // the placeholder is hidden.
  const placeholder = translate('ActivityFeeds-PostBox-CreatePost-PlaceHolderText');
  return (
    <View style={styles.container}>
      <PostHeader {...header} />
      <View style={styles.contentContainer}>
        <View style={styles.bodyContainer}>
          <View style={styles.userBarContainer}>
            <ProfileImage image={profileImage} style={postUserBar.profileImage} />
            <UserDetailsForBar
              name={userName}
              designation={userDesignation}
              style={styles.userDetailsContainer}
            />
          </View>
          <View style={styles.textContainer}>
            <TextBox
              mode="underlined"
              backgroundColor={surface1}
              characterLimit={1000}
              textInput={{ value: text, placeholder, 'aria-label': placeholder, autoCapitalize: 'none' }}
              onChangeText={setText}
              testID="post-textBox"
            />
          </View>
        </View>
      </View>
      <PostFooter isEnabledPhotoAlbum onPressPhotoAlbum={onPressPhotoAlbum} onPressVideo={onPressVideo} />
    </View>
  );
}
