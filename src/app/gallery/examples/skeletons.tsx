/*
 * Shows the placeholders that stand in while lists, a profile or the activity feed load, together
 * with the card for an empty feed. None of them takes sample texts.
 */
import { View } from 'react-native';
import {
  ActivityFeedLoadingCard,
  ContactListItemPlaceholder,
  ContactListPlaceholder,
  LoadingComments,
  NoActivityFeedsAvailable,
  PostBoxLoading,
  ProfileScreenPlaceholder,
  QuickLinksPlaceholder,
  SessionListPlaceholder,
} from '@/components';
import type { Examples } from '../example';

export const skeletons: Examples = {
  // Two items are enough to show the spacing between rows and keep the example short.
  Lists: () => (
    <View>
      <QuickLinksPlaceholder />
      <ContactListPlaceholder itemCount={2} />
      <ContactListItemPlaceholder numberOfLines={1} showSquareImage />
      <SessionListPlaceholder itemCount={2} />
    </View>
  ),
  // Stands alone because it stands in for a whole screen.
  Profile: () => <ProfileScreenPlaceholder />,
  'Activity feed': () => (
    <View style={{ gap: 16 }}>
      <PostBoxLoading />
      <ActivityFeedLoadingCard />
      <LoadingComments />
      <NoActivityFeedsAvailable />
    </View>
  ),
};
