import { useContext } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { ThemeContext } from '@/theme';
import { OptionalText } from '../OptionalText';
import { injectTestId } from '../testIds';
import { useThemedStyles } from '../useThemedStyles';
import { AttendeePlaceholderSVG } from './AttendeePlaceholderSVG';
import { profileCardStyles } from './profileCardStyles';

type Line = string | null;

interface Props {
  item: { id: string; fullName: string; pronouns?: Line; title?: Line; company?: Line };
  onItemPress: (id: string) => void;
  testID?: string;
}

const WIDTH = 216;

/** The user's profile as others see it while there is no photo. */
export function BriefProfileCard({ item, onItemPress, testID = 'brief-profile-card' }: Props) {
  const { translate } = useLocale();
  const { colors } = useContext(ThemeContext).theme;
  const themed = useThemedStyles(profileCardStyles);
  const { id, fullName, pronouns, title, company } = item;
  // On a light background, the card has a border of one point on each side.
  const width = colors.baseIsCloseToWhite ? WIDTH - 2 : WIDTH;
  return (
    <View {...injectTestId(testID)} style={[themed.card, styles.card]}>
      <Pressable
        role="link"
        aria-label={translate('Community-ProfileBlock-ViewProfile-Accessibility')}
        onPress={() => onItemPress(id)}
        style={styles.content}
      >
        <AttendeePlaceholderSVG
          style={{ width, height: (width * 167) / WIDTH, marginBottom: 20 }}
          testID={`${testID}-illustration`}
        />
        <Text {...injectTestId(`${testID}-name`)} style={themed.heading}>
          {fullName}
        </Text>
        <OptionalText testID={`${testID}-pronouns`} style={themed.caption}>
          {pronouns && `(${pronouns})`}
        </OptionalText>
        <OptionalText testID={`${testID}-title-company`} style={themed.body}>
          {title && company
            ? translate('ProfileBlock-BriefProfileCard-TitleCompany', { title, company })
            : title || company}
        </OptionalText>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { width: WIDTH },
  content: { alignSelf: 'stretch', alignItems: 'center', gap: 4 },
});
