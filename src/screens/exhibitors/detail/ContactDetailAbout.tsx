import { Text, View } from 'react-native';
import { Badge1 } from '@/components/badges/badgePresets';
import { type SocialItem, SocialMediaButtonGroup } from '@/components/buttons/SocialMediaButtonGroup';
import { TextButton } from '@/components/buttons/TextButton';
import { OptionalText } from '@/components/OptionalText';
import { injectTestId } from '@/components/testIds';
import { TruncatedText } from '@/components/truncatedText/TruncatedText';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { describeSponsorship } from '../exhibitorRows';
import type { ExhibitorInfo } from './detailQueries';

const TEST_ID = 'contact-detail-screen';

interface Props {
  exhibitor: ExhibitorInfo;
  links: readonly SocialItem[];
  onSocialPress: (type: SocialItem['type'], index: number) => void;
  onPressFloorPlan?: () => void;
}

export function ContactDetailAbout({ exhibitor, links, onSocialPress, onPressFloorPlan }: Props) {
  const { about, description: descriptionStyle } = useStylesContext().styles.screens.contactDetail;
  const { translate } = useLocale();
  const { name, location, description, categories } = exhibitor;
  const sponsorship = describeSponsorship(exhibitor, translate('ExhibitorDetail-Sponsored'));

  return (
    <View style={about.aboutContainer}>
      {sponsorship ? (
        <View style={about.sponsor}>
          <Badge1 testID={`${TEST_ID}-sponsor`}>{sponsorship}</Badge1>
        </View>
      ) : null}
      {categories.length > 0 && (
        <View style={about.categoryList}>
          {categories.map((category, position) => (
            <View key={category.id} style={about.categoryBadge}>
              <Badge1 testID={`${TEST_ID}-category-${position}`}>{category.name ?? ''}</Badge1>
            </View>
          ))}
        </View>
      )}
      <OptionalText testID={`${TEST_ID}-name`} style={about.name}>
        {name}
      </OptionalText>
      <View style={about.callout.container}>
        <Text {...injectTestId(`${TEST_ID}-type`)} style={about.callout.text}>
          {translate('ContactDetail-Exhibitor-Details-Callout', { location: location || null })}
        </Text>
      </View>
      {onPressFloorPlan && (
        <TextButton
          iconName="location_small"
          size="small"
          label={translate('FloorPlan-NavigateView-Text')}
          onPress={onPressFloorPlan}
          testID={`${TEST_ID}-navigate-button`}
        />
      )}
      {links.length > 0 && <SocialMediaButtonGroup items={links} onPress={onSocialPress} />}
      {description ? (
        <View
          {...injectTestId(`${TEST_ID}-description`)}
          style={{ alignSelf: 'stretch', marginTop: links.length > 0 ? 24 : 40 }}
        >
          <TruncatedText
            text={description}
            numberOfLines={3}
            expandLabel={translate('Universal-ReadMore')}
            collapseLabel={translate('Universal-ReadLess')}
            textStyle={descriptionStyle}
          />
        </View>
      ) : null}
    </View>
  );
}
