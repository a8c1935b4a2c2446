/*
 * Displays one post: the author's bar, a shortened text, a line with counts and an overflow menu.
 * It keeps no state of its own; the data comes from the props, and editing or deleting is left to
 * the caller's handlers.
 */
import { Text, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { injectTestId } from '../testIds';
import { FeedText } from './FeedText';
import { OverflowMenu } from './OverflowMenu';
import { UserBar, type UserBarProps } from './userBars';

/**
 * Props that `Post` doesn't use itself go to `UserBar`. `testID` is not among them: it marks the
 * post and prefixes the IDs of its text and counts.
 */
interface Props extends UserBarProps {
  /**
   * Each part may be missing; absent counts are treated as 0.
   */
  content?: { text?: string; totalReactions?: number; totalComments?: number };
  /**
   * The menu lists editing and deleting even without handlers, in which case pressing them does
   * nothing.
   */
  onPressEdit?: () => void;
  onPressDelete?: () => void;
}

/** A post with its author, text and counts. Only the component gallery shows activity feeds. */
export function Post({ content = {}, onPressEdit, onPressDelete, testID = 'Post', ...author }: Props) {
  const { translate } = useLocale();
  const styles = useStylesContext().styles.activityFeeds.post;
  // The line with counts appears if either number is above 0, and then shows both: 3 reactions and
  // no comments still give a comment count of 0.
  const { text, totalReactions = 0, totalComments = 0 } = content;
  return (
    <View {...injectTestId(testID)} style={styles.container}>
      <UserBar {...author} />
      <View style={styles.contentContainer}>
        <FeedText text={text} numberOfLines={3} testID={`${testID}-text`} />
      </View>
      {(totalReactions > 0 || totalComments > 0) && (
        <View style={[styles.footerContainer, { width: 'auto' }]}>
          <Text {...injectTestId(`${testID}-reactionCount`)} style={styles.footerText}>
            {translate('ActivityFeed-Post-TotalReactions', { reaction: totalReactions })}
          </Text>
          <Text {...injectTestId(`${testID}-commentCount`)} style={[styles.footerText, styles.reactionsText]}>
            {translate('ActivityFeed-Post-TotalComments', { comment: totalComments })}
          </Text>
        </View>
      )}
      <OverflowMenu
        style={styles.moreMenu}
        overflowMenuItemList={[
          { labelKey: 'ActivityFeeds-PostUserBar-EditButton-Label', onPress: onPressEdit },
          { labelKey: 'ActivityFeeds-PostUserBar-DeleteButton-Label', onPress: onPressDelete },
        ]}
      />
    </View>
  );
}
