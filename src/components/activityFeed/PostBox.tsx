/*
 * Draws a row with the user's picture, a pressable that stands in for a text field, and a photo
 * icon. Pressing the field calls `onCreatePost`; no text is ever typed here. The icon toggles a
 * section with two share buttons, whose presses go straight to the caller's handlers. The open
 * state is local, so the caller can neither read nor set it.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { IconButton } from '../buttons/IconButton';
import { Icon } from '../icons/Icon';
import { injectTestId } from '../testIds';
import { ProfileImage } from './userBars';

interface ShareProps {
  /**
   * Serves directly as the icon's name, so a new kind of media needs a matching icon.
   */
  icon: 'photos' | 'videos';
  label: string;
  onPress: () => void;
  testID: string;
}

function ShareButton({ icon, label, onPress, testID }: ShareProps) {
  // The icon takes its color as a property, so it is read from the label's style to keep the two
  // alike.
  const styles = useStylesContext().styles.activityFeeds.postBox;
  return (
    <Pressable
      {...injectTestId(testID)}
      role="button"
      aria-label={label}
      onPress={() => onPress()}
      style={styles.shareMediaContainer}
    >
      <Icon name={icon} color={styles.shareMediaText.color} style={styles.mediaIcon} />
      <Text style={styles.shareMediaText}>{label}</Text>
    </Pressable>
  );
}

interface Props {
  /**
   * If this is missing or empty, `ProfileImage` falls back to its placeholder.
   */
  profileImage?: string;
  onCreatePost: () => void;
  onSharePhotos: () => void;
  onShareVideo: () => void;
  /**
   * Prefix of the inner ids: the default gives `postBox-textBox`, `postBox-photosIcon`,
   * `postBox-sharePhotos` and `postBox-shareVideo`.
   */
  testID?: string;
}

/** A button that looks like a text field, for creating a post. Only the component gallery shows activity feeds. */
export function PostBox({
  profileImage,
  onCreatePost,
  onSharePhotos,
  onShareVideo,
  testID = 'postBox',
}: Props) {
  const { translate } = useLocale();
  const styles = useStylesContext().styles.activityFeeds.postBox;
  // Only the photo icon changes this, so the section stays open after a share button is pressed.
  const [isExpanded, setIsExpanded] = useState(false);
  // The expanded section is a child of the container, and its `top: '100%'` offsets it by the
  // container's full height, which places it below the row.
  return (
    <View {...injectTestId(testID)} style={styles.container}>
      <View style={[styles.defaultSection, isExpanded && styles.defaultSectionExpanded]}>
        <ProfileImage image={profileImage} style={styles.profileImage} />
        <View style={styles.textBoxContainer}>
          <Pressable
            {...injectTestId(`${testID}-textBox`)}
            role="button"
            aria-label={translate('ActivityFeeds-PostBox-CreatePost-AccessibilityText')}
            onPress={() => onCreatePost()}
            style={[styles.textBox, { flexDirection: 'row', alignItems: 'center' }]}
          >
            <Text numberOfLines={1} style={styles.textBoxPlaceholder}>
              {translate('ActivityFeeds-PostBox-CreatePost-PlaceHolderText')}
            </Text>
          </Pressable>
          <IconButton
            size="medium"
            iconName="photos"
            aria-label={translate('ActivityFeeds-PostBox-ExpandIcon-AccessibilityText')}
            aria-expanded={isExpanded}
            onPress={() => setIsExpanded(!isExpanded)}
            style={styles.photosIconContainer}
            testID={`${testID}-photosIcon`}
          />
        </View>
      </View>
      {isExpanded && (
        <View style={[styles.expandedSection, { top: '100%' }]}>
          <ShareButton
            icon="photos"
            label={translate('ActivityFeeds-PostBox-SharePhotos-Text')}
            onPress={onSharePhotos}
            testID={`${testID}-sharePhotos`}
          />
          <ShareButton
            icon="videos"
            label={translate('ActivityFeeds-PostBox-ShareVideo-Text')}
            onPress={onShareVideo}
            testID={`${testID}-shareVideo`}
          />
        </View>
      )}
    </View>
  );
}
