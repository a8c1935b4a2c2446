/*
 * Lays out one comment: the profile image, a box with the author, the text and the like button,
 * and an overflow menu. Whether it is liked is kept only in this component, while the number of
 * likes comes from the caller. Pressing the like button therefore changes the icon and its color,
 * not the number.
 */
import { useContext, useState } from 'react';
import { Text, View, type ViewStyle } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { ThemeContext, useStylesContext } from '@/theme';
import { IconButton } from '../buttons/IconButton';
import { FeedText } from './FeedText';
import { OverflowMenu, type OverflowMenuItem, type OverflowMenuStyle } from './OverflowMenu';
import { ProfileImage, type UserDetails, UserDetailsForBar } from './userBars';

interface Props {
  profileImage?: string;
  text: string;
  /**
   * The count is left out entirely at 0, so that only the like button remains in the footer.
   */
  totalLikes: number;
  /**
   * Without it, the header is still rendered, but empty.
   */
  userDetails?: UserDetails;
  overflowMenuItemList?: readonly OverflowMenuItem[];
  /**
   * `moreMenu` styles the parts of the overflow menu; the other properties apply to the container
   * of the comment.
   */
  style?: ViewStyle & { moreMenu?: OverflowMenuStyle };
}

/** A comment on a post. Only the component gallery shows activity feeds. */
export function CommentItem({
  profileImage,
  text,
  totalLikes,
  userDetails,
  overflowMenuItemList,
  style = {},
}: Props) {
  const { translate } = useLocale();
  const { surface2 } = useContext(ThemeContext).theme.colors.platform;
  const styles = useStylesContext().styles.activityFeeds.commentItem;
  // Starts as not liked on each mount, so the choice is lost when a list unmounts the row, as a
  // `FlatList` can do with rows far outside the visible area.
  const [isLiked, setIsLiked] = useState(false);
  // Takes the nested menu styles out, since the rest is passed to a `View` as its style and must
  // hold view properties only.
  const { moreMenu, ...container } = style;
  return (
    <View style={[styles.container, container]}>
      <ProfileImage image={profileImage} style={styles.profileImage} />
      <View style={styles.commentBox}>
        <View style={[styles.header, { marginRight: 48 }]}>
          {userDetails && <UserDetailsForBar {...userDetails} style={styles.userDetailBar} />}
        </View>
        <View style={styles.contentContainer}>
          <FeedText text={text} numberOfLines={4} />
        </View>
        <View style={styles.footerContainer}>
          <IconButton
            size="medium"
            iconName={isLiked ? 'like_filled' : 'like'}
            aria-label={translate('ActivityFeeds-Reactions-Like-Text')}
            textColor={isLiked ? 'red' : surface2}
            onPress={() => setIsLiked(!isLiked)}
          />
          {totalLikes > 0 && (
            <Text style={styles.likeCount}>
              {translate('ActivityFeed-CommentItem-TotalLikes', { like: totalLikes })}
            </Text>
          )}
        </View>
      </View>
      <OverflowMenu overflowMenuItemList={overflowMenuItemList} style={moreMenu} />
    </View>
  );
}
