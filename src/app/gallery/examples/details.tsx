/*
 * Shows small parts: overlapping avatar groups, a static map, a tooltip, a quotation mark and a
 * floating button. The avatar groups reuse the contact row's style with one change.
 */
import { View } from 'react-native';
import {
  Avatar,
  AvatarGroup,
  FAB,
  HeadlineQuote,
  StaticGoogleMap,
  Tooltip,
  useStylesContext,
} from '@/components';
import type { Examples } from '../example';
import { samplePortrait } from '../samplePhotos';

export const details: Examples = {
  'Avatar groups': function AvatarGroups() {
    const { item } = useStylesContext().styles.lists.contact;
    // Later styles in an array win, so this cancels the right margin of the avatar and leaves the
    // shared style object untouched.
    const itemStyle = { ...item, avatar: [item.avatar, { marginRight: 0 }] };
    // Both groups below use these six elements. The first also states a total of 20, more than it
    // is given, and the second asks for overflow text.
    const people = [20, 80, 140, 200, 260, 320].map((hue) => (
      <Avatar key={hue} profileImage={samplePortrait(hue)} contactItemStyle={itemStyle} />
    ));
    return (
      <View style={{ paddingHorizontal: 16, gap: 16 }}>
        <AvatarGroup avatarStyle={itemStyle} totalCount={20}>
          {people}
        </AvatarGroup>
        <AvatarGroup displayAvatarOverflowText>{people}</AvatarGroup>
      </View>
    );
  },
  Map: ({ texts: { place } }) => (
    <View style={{ alignItems: 'center' }}>
      <StaticGoogleMap
        latitude={53.54}
        longitude={9.98}
        apiKey=""
        width={288}
        height={180}
        label={place}
        enableNavigation
      />
    </View>
  ),
  'Tooltip, quotation mark and floating button': ({ texts: { sentence, action } }) => (
    <View style={{ paddingHorizontal: 16, gap: 16, alignItems: 'center' }}>
      <Tooltip text={sentence} />
      <HeadlineQuote />
      <FAB iconName="search_medium" size="small" accessibilityLabel={action} />
    </View>
  ),
};
