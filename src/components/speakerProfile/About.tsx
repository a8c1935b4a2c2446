/*
 * Renders the top part of a speaker's profile: a centered card, a box with the name and
 * description, and the social media links. `About` takes `name`, `description` and `testID` out of
 * its props and reads the remaining ones from `speaker`. The name goes to both the card and `Bio`.
 * The test IDs of these two are built from the single `testID`, so changing it at the caller
 * renames them too.
 */
import { useContext } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { ThemeContext, useStylesContext } from '@/theme';
import type { CardDesign } from '../profile/cardDesign';
import { ProfileCard } from '../profile/ProfileCard';
import { SocialMediaLinks, type SocialMediaLinksProps } from '../profile/profileBlocks';
import { injectTestId } from '../testIds';
import { TruncatedText } from '../truncatedText/TruncatedText';

interface BioProps {
  name: string;
  /**
   * Null, undefined and an empty string all count as missing: `Bio` then renders the name alone.
   */
  description?: string | null;
  testID: string;
}

export interface AboutProps extends BioProps {
  /** The speaker's job title and company. */
  company?: string;
  profileImageUrl?: string | null;
  eventImageUrl?: string | null;
  logoImageUrl?: string | null;
  /**
   * Null and undefined act like false: the card's footer label stays undefined.
   */
  isFeatured?: boolean | null;
  formattedProfileDesignSettings?: CardDesign;
  /**
   * Taken from the props of `SocialMediaLinks`, like `onSocialPress`, so that a change there shows
   * up as a type error at the callers of `About`.
   */
  links: SocialMediaLinksProps['items'];
  onSocialPress: SocialMediaLinksProps['onPress'];
}

function Bio({ name, description, testID }: BioProps) {
  const { translate } = useLocale();
  const { theme } = useContext(ThemeContext);
  const { profiles, screens } = useStylesContext().styles;
  return (
    <View style={[styles.bio, { backgroundColor: theme.colors.platform.background1 }]}>
      <Text {...injectTestId(`${testID}-bio-name`)} style={profiles.profileCard.nameText}>
        {name}
      </Text>
      {description ? (
        <TruncatedText
          testID={`${testID}-description`}
          text={description}
          textStyle={screens.contactDetail.description}
          numberOfLines={3}
          expandLabel={translate('Universal-ReadMore')}
          collapseLabel={translate('Universal-ReadLess')}
        />
      ) : null}
    </View>
  );
}

export function About({ name, description, testID, ...speaker }: AboutProps) {
  const { translate } = useLocale();
  return (
    <View {...injectTestId(testID)} style={styles.about}>
      <View style={styles.card}>
        <ProfileCard
          displayName={name}
          company={speaker.company}
          profileImageUrl={speaker.profileImageUrl}
          eventIconUrl={speaker.eventImageUrl}
          logoImageUrl={speaker.logoImageUrl}
          footerLabel={speaker.isFeatured ? translate('SpeakerDetail-Speaker-FeaturedSpeaker') : undefined}
          cardDesign={speaker.formattedProfileDesignSettings}
          testID={`${testID}-profile-card`}
        />
      </View>
      <Bio name={name} description={description} testID={testID} />
      <SocialMediaLinks items={speaker.links} onPress={speaker.onSocialPress} />
    </View>
  );
}

/**
 * The `gap` of `about` spaces the sections, so they need no outer margins of their own.
 */
const styles = StyleSheet.create({
  about: { paddingTop: 24, paddingHorizontal: 16, gap: 24 },
  card: { alignItems: 'center' },
  bio: { gap: 8, padding: 16, borderRadius: 12 },
});
