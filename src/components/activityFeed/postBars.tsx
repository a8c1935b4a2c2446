/*
 * Draws two bars of icon buttons that keep no state: the caller's flags decide which buttons are
 * enabled, and presses go to the caller's handlers. The header has a close button, a title and an
 * action; the footer offers photos and video. The handlers are optional, and an enabled button
 * without one does nothing when pressed. Both bars hand their own background color to their
 * buttons.
 */
import { useContext } from 'react';
import { Text, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { ThemeContext, useStylesContext } from '@/theme';
import { getDisabledTextColor } from '../buttons/disabledTextColor';
import { IconButton } from '../buttons/IconButton';

// The bars above and below a post that the user writes. Only the component gallery shows activity feeds.

export interface PostHeaderProps {
  title: string;
  action: string;
  /**
   * Off unless the caller turns it on, whereas navigation is on by default. A header that gets
   * only a title and an action can therefore be closed but not submitted.
   */
  isActionEnabled?: boolean;
  isNavigationEnabled?: boolean;
  onPressAction?: () => void;
  onPressNavButton?: () => void;
}

export function PostHeader(props: PostHeaderProps) {
  const { title, action, isActionEnabled = false, isNavigationEnabled = true } = props;
  const { translate } = useLocale();
  const { theme } = useContext(ThemeContext);
  const styles = useStylesContext().styles.activityFeeds.postHeader;
  const { backgroundColor } = styles.container;
  // Computed against this bar's background, and used for both the action's text and its icon, so
  // that the two look disabled together.
  const disabled = { color: getDisabledTextColor(theme, backgroundColor) };
  // The action's text is hidden from screen readers because the send button beside it has the same
  // words as its label, and they would otherwise be read twice.
  return (
    <View style={styles.container}>
      <View style={styles.contentContainer}>
        <View style={[styles.contentContainerChild, styles.titleContainer]}>
          <IconButton
            iconName="close_medium"
            aria-label={translate('Universal-Cancel')}
            disabled={!isNavigationEnabled}
            backgroundColor={backgroundColor}
            onPress={() => props.onPressNavButton?.()}
          />
          <Text role="heading" numberOfLines={1} style={styles.titleText}>
            {title}
          </Text>
        </View>
        <View style={[styles.contentContainerChild, styles.actionContainer]}>
          <Text aria-hidden numberOfLines={1} style={[styles.actionText, !isActionEnabled && disabled]}>
            {action}
          </Text>
          <IconButton
            iconName="send_message"
            aria-label={action}
            textColor={isActionEnabled ? styles.actionIcon.tintColor : disabled.color}
            disabled={!isActionEnabled}
            backgroundColor={backgroundColor}
            onPress={() => props.onPressAction?.()}
          />
        </View>
      </View>
    </View>
  );
}

export interface PostFooterProps {
  onPressPhotoAlbum?: () => void;
  onPressVideo?: () => void;
  /**
   * The two defaults differ: without any flags, the photo button is disabled and the video button
   * is enabled.
   */
  isEnabledPhotoAlbum?: boolean;
  isEnabledVideo?: boolean;
}

export function PostFooter({
  onPressPhotoAlbum,
  onPressVideo,
  isEnabledPhotoAlbum = false,
  isEnabledVideo = true,
}: PostFooterProps) {
  const { translate } = useLocale();
  const styles = useStylesContext().styles.activityFeeds.postFooter;
  // The buttons need the color as a property, so it is taken out of the style that also paints the
  // bar.
  const { backgroundColor } = styles.container;
  return (
    <View style={styles.container}>
      <View style={[styles.contentContainer, { width: 'auto' }]}>
        <IconButton
          iconName="photos"
          aria-label={translate('ActivityFeeds-PostBox-SharePhotos-Text')}
          disabled={!isEnabledPhotoAlbum}
          backgroundColor={backgroundColor}
          onPress={() => onPressPhotoAlbum?.()}
          style={styles.photoAlbum}
        />
        <IconButton
          iconName="videos"
          aria-label={translate('ActivityFeeds-PostBox-ShareVideo-Text')}
          disabled={!isEnabledVideo}
          backgroundColor={backgroundColor}
          onPress={() => onPressVideo?.()}
        />
      </View>
    </View>
  );
}
