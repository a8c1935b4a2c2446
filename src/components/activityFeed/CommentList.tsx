/*
 * Renders comments as rows of a virtualized list and gives each row one of two menus, depending on
 * who wrote the comment. The fields that a row doesn't use itself are passed on together as the
 * author's details.
 */
import { FlatList, type ViewStyle } from 'react-native';
import { useStylesContext } from '@/theme';
import { CommentItem } from './CommentItem';
import type { OverflowMenuItem } from './OverflowMenu';
import type { UserDetails } from './userBars';

/**
 * `Required` makes the author details mandatory here, although `UserDetails` may leave some
 * optional.
 */
interface Comment extends Required<UserDetails> {
  /** Whether the user wrote the comment. */
  isUser: boolean;
  /**
   * A missing number counts as 0, for which `CommentItem` shows no count.
   */
  likes?: number;
  text?: string;
  profileImage?: string;
}

interface Props {
  data?: readonly Comment[];
  /** Style of each comment. */
  style?: ViewStyle;
  /**
   * The handlers take no arguments, as the menus are shared by the rows.
   */
  onEdit?: () => void;
  onDelete?: () => void;
  onFlag?: () => void;
}

/** The comments on a post. Only the component gallery shows activity feeds. */
export function CommentList({ data, style, onEdit, onDelete, onFlag }: Props) {
  const { container, moreMenu } = useStylesContext().styles.activityFeeds.commentList;
  // Users can delete or edit their own comments; on those of others, the menu offers only
  // flagging.
  const ownMenu: OverflowMenuItem[] = [
    { labelKey: 'ActivityFeeds-PostUserBar-DeleteButton-Label', onPress: onDelete },
    { labelKey: 'ActivityFeeds-PostUserBar-EditButton-Label', onPress: onEdit },
  ];
  const othersMenu: OverflowMenuItem[] = [{ labelKey: 'ActivityFeeds-CommentItem-Flag', onPress: onFlag }];
  return (
    <FlatList
      data={data}
      style={container}
      renderItem={({ item: { isUser, likes = 0, text = '', profileImage, ...userDetails } }) => (
        <CommentItem
          {...{ profileImage, text, userDetails }}
          totalLikes={likes}
          overflowMenuItemList={isUser ? ownMenu : othersMenu}
          style={{ ...style, moreMenu }}
        />
      )}
    />
  );
}
