/*
 * Draws a user's picture beside a column with their name, role and time. `UserBar` combines the
 * other two components, which can also be used alone: the post box uses just the picture. All of
 * them keep no state and take their look from the theme, adjusted by the few fixed styles at the
 * end.
 */
import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useStylesContext } from '@/theme';
import { ProgressiveHeaderImage } from '../headers/ProgressiveHeaderImage';
import { OptionalText } from '../OptionalText';
import { injectTestId } from '../testIds';

// Names and pictures of the authors of posts and comments. Only the component gallery shows activity feeds.

interface ImageProps {
  image?: string;
  style: StyleProp<ImageStyle>;
  testID?: string;
}

/**
 * An empty `image` counts as missing, because `||` rather than `??` chooses the placeholder. The
 * picture is hidden from screen readers.
 */
export function ProfileImage({ image, style, testID = 'profile-image' }: ImageProps) {
  return (
    <View {...injectTestId(testID)} aria-hidden>
      <ProgressiveHeaderImage imageSource={image || 'profile_image_placeholder'} style={style} />
    </View>
  );
}

export interface UserDetails {
  name: string;
  designation?: string;
  timestamp?: string;
}

export function UserDetailsForBar({
  name,
  designation,
  timestamp,
  style,
  testID = 'UserDetailsForBar',
}: UserDetails & { style?: StyleProp<ViewStyle>; testID?: string }) {
  // The caller's `style` comes last in the list below, so it overrides both the theme and the
  // shrinking.
  const styles = useStylesContext().styles.activityFeeds.userDetailsForBar;
  return (
    <View {...injectTestId(testID)} style={[styles.container, layout.shrinking, style]}>
      <View style={[styles.detailsContainer, layout.shrinking]}>
        <OptionalText testID={`${testID}-name`} style={styles.nameText}>
          {name}
        </OptionalText>
        <OptionalText testID={`${testID}-designation`} style={styles.designationText}>
          {designation}
        </OptionalText>
        <OptionalText testID={`${testID}-time`} style={styles.timeText}>
          {timestamp}
        </OptionalText>
      </View>
    </View>
  );
}

export interface UserBarProps {
  name: string;
  image?: string;
  designation?: string;
  /**
   * Spelled differently from the `timestamp` of `UserDetails`, so `UserBar` has to pass it on by
   * name and cannot simply spread its properties.
   */
  timeStamp: string;
  testID?: string;
}

export function UserBar({ name, image, designation, timeStamp, testID = 'UserBar' }: UserBarProps) {
  // `testID` reaches the bar and the picture, but not the details, whose ids keep the prefix
  // `UserDetailsForBar`.
  const styles = useStylesContext().styles.activityFeeds.postUserBar;
  return (
    <View {...injectTestId(testID)} style={[styles.container, layout.besideMenu]}>
      <ProfileImage image={image} style={styles.profileImage} testID={`${testID}-image`} />
      <UserDetailsForBar
        name={name}
        designation={designation}
        timestamp={timeStamp}
        style={styles.userDetailsContainer}
      />
    </View>
  );
}

/**
 * React Native does not shrink views by default, so long texts need `flexShrink` to stay within
 * the row. The padding keeps 32 points free at the right edge.
 */
const layout = StyleSheet.create({
  shrinking: { flexShrink: 1 },
  besideMenu: { width: 'auto', paddingRight: 32 },
});
