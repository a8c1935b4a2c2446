import { Text, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { Icon } from '../icons/Icon';
import { injectTestId } from '../testIds';

// Placeholders for activity feeds. Only the component gallery shows them.

interface Props {
  testID?: string;
}

export function LoadingComments({ testID = 'loadingComments' }: Props) {
  const styles = useStylesContext().styles.placeholders.components.loadingComments;
  return (
    <View {...injectTestId(`${testID}-loadingComments`)} style={styles.container}>
      <View style={styles.profileSection} />
      <View style={styles.section} />
    </View>
  );
}

export function PostBoxLoading({ testID = 'PostBoxLoading' }: Props) {
  const styles = useStylesContext().styles.placeholders.components.postBoxLoading;
  return (
    <View {...injectTestId(`${testID}-postbox-container`)} style={styles.container}>
      <View style={styles.defaultSection}>
        <View style={styles.loadingLeftContainer} />
        <View style={styles.loadingMiddleContainer} />
        <View style={styles.loadingRightContainer} />
      </View>
    </View>
  );
}

export function ActivityFeedLoadingCard({ testID = 'ActivityFeedLoadingCard' }: Props) {
  const styles = useStylesContext().styles.placeholders.components.activityFeedLoadingCard;
  return (
    <View {...injectTestId(`${testID}-feeds-card-container`)} style={styles.container}>
      <View style={styles.defaultSection}>
        <View style={styles.profileContainer}>
          <View style={styles.loadingProfileLeft} />
          <View style={styles.loadingProfileDetailsContainer}>
            <View style={styles.loadingProfileName} />
            <View style={styles.loadingProfileDesignation} />
            <View style={styles.loadingProfileTimeStamp} />
          </View>
        </View>
        <View style={styles.loadingTextContainer}>
          <View style={styles.loadingTextFirst} />
          <View style={styles.loadingTextFirst} />
          <View style={styles.loadingTextSecond} />
        </View>
        <View style={styles.loadingImageContainer}>
          <Icon name="photos" style={styles.photoImage} />
        </View>
      </View>
      <View style={styles.defaultSection}>
        <View style={styles.reactionCountLoading} />
        <View style={styles.reactionLoadingContainer}>
          <View style={styles.reactionLoadingEmoji} />
          <View style={styles.reactionLoadingEmoji} />
        </View>
      </View>
    </View>
  );
}

/** The text from the style table is too faint to read. */
const READABLE = { opacity: 0.7 };

export function NoActivityFeedsAvailable({ testID = 'NoActivityFeedsAvailable' }: Props) {
  const { translate } = useLocale();
  const styles = useStylesContext().styles.placeholders.screens.noFeedsAvailable;
  return (
    <View {...injectTestId(`${testID}-no-feeds-container`)} style={styles.container}>
      <Icon name="cocktails" style={styles.image} />
      <Text style={[styles.textColor, READABLE]}>{translate('ActivityFeeds-Message-Empty')}</Text>
    </View>
  );
}
