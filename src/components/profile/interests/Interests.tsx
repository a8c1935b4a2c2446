import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { useThemedStyles } from '../../useThemedStyles';
import { InterestList } from './InterestList';
import {
  type InterestEntry,
  MAXIMUM_INTERESTS_TO_DISPLAY_COLLAPSED,
  MAXIMUM_INTERESTS_TO_DISPLAY_EXPANDED_DEFAULT,
  sortInterests,
} from './interestLists';
import { interestStyles } from './interestStyles';

interface Props {
  attendeeInterests?: readonly InterestEntry[];
  maxInterestsToDisplayExpanded?: number;
  onPress?: (id: string) => void;
}

/** The interests of an attendee, for their profile. Only the component gallery shows them. */
export function Interests({
  attendeeInterests = [],
  maxInterestsToDisplayExpanded = MAXIMUM_INTERESTS_TO_DISPLAY_EXPANDED_DEFAULT,
  onPress,
}: Props) {
  const { translate } = useLocale();
  const styles = useThemedStyles(interestStyles);
  const [isExpanded, setIsExpanded] = useState(false);
  if (attendeeInterests.length === 0) return null;
  return (
    <View style={styles.box}>
      <Text style={styles.caption} testID="attendee-interests-title">
        {translate('Profile-ProfessionalInterests-SectionTitle')}
      </Text>
      <InterestList
        interestsList={sortInterests(attendeeInterests)}
        numberToDisplay={isExpanded ? maxInterestsToDisplayExpanded : MAXIMUM_INTERESTS_TO_DISPLAY_COLLAPSED}
        onPress={onPress}
        testID="attendee-interests-list"
      />
      {attendeeInterests.length > MAXIMUM_INTERESTS_TO_DISPLAY_COLLAPSED && (
        <Pressable
          role="button"
          onPress={() => setIsExpanded(!isExpanded)}
          testID={`attendee-interests-show-${isExpanded ? 'less' : 'more'}`}
        >
          <Text style={styles.link}>
            {translate(isExpanded ? 'Universal-ReadLess' : 'Universal-ReadMore')}
          </Text>
        </Pressable>
      )}
    </View>
  );
}
