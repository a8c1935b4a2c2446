/*
 * Shows the sponsors in one of two layouts. A single sponsor gets a card that is one large press
 * target with a label, while several sponsors get a row of logos that are separate buttons. In
 * both, `onPress` receives the id of the pressed sponsor, and `Logo` draws the image or, without
 * one, the first character of the name.
 */
import { useContext } from 'react';
import { type StyleProp, Text, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { isColorLight, ThemeContext, useStylesContext } from '@/theme';
import { usePressed } from '../buttons/usePressed';
import { Photo } from '../images/Photo';
import { OptionalText } from '../OptionalText';
import { injectTestId } from '../testIds';
import { CardPressTarget } from './CardPressTarget';

interface Sponsor {
  id: string;
  name: string;
  profileImage?: string;
}

interface Props {
  sponsors: readonly Sponsor[];
  onPress?: (id: string) => void;
  /** Only for a card with one sponsor. The same applies to `style`. */
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** The space below the logos. The style table only has space above them. */
const BOTTOM_SPACE = { paddingBottom: 16 };

/**
 * The name labels the photo for screen readers. The character shown in its place has no label of
 * its own, so the surrounding press target or button supplies one.
 */
function Logo({ name, profileImage }: Sponsor) {
  const { primary, platform } = useContext(ThemeContext).theme.colors;
  const styles = useStylesContext().styles.cards.sponsorCard;
  if (profileImage) {
    return (
      <Photo uri={profileImage} contentFit="contain" accessibilityLabel={name} style={styles.sponsorImage} />
    );
  }
  // A light primary color selects the color meant for light surfaces, any other the one for dark
  // surfaces. Spreading the name splits it by code points, so an emoji at the start isn't cut in
  // half. An empty name leaves the box blank.
  const color = isColorLight(primary) ? platform.onLight : platform.onDark;
  return (
    <View style={styles.emptyImageContainer}>
      <Text style={[styles.emptyImageTitle, { color }]}>{[...name][0]}</Text>
    </View>
  );
}

/** Shows who sponsors a session. Only the component gallery uses this card. */
export function SponsorsCard({
  sponsors,
  onPress,
  accessibilityLabel,
  style,
  testID = 'SponsorsCard',
}: Props) {
  const { translate } = useLocale();
  const styles = useStylesContext().styles.cards.sponsorCard;
  const { isPressed, pressHandlers } = usePressed();
  // Set for exactly one sponsor. An empty list therefore takes the second layout, with the heading
  // but no logos, and the heading is translated without a name, as it is for several sponsors.
  const only = sponsors.length === 1 ? sponsors[0] : undefined;
  const text = translate('Schedule-SessionDetail-SponsoredBy', { name: only?.name ?? '' });
  const textId = `${testID}-sponsored`;

  if (only) {
    return (
      <View style={[styles.container, BOTTOM_SPACE, isPressed && styles.pressed, style]}>
        <View {...injectTestId(textId)} aria-hidden style={styles.imageContainer}>
          <Logo {...only} />
        </View>
        <View aria-hidden style={styles.textContainer}>
          <OptionalText testID={textId} numberOfLines={2} style={styles.cardTitle}>
            {text}
          </OptionalText>
        </View>
        <CardPressTarget
          {...pressHandlers}
          aria-label={accessibilityLabel || text}
          onPress={() => onPress?.(only.id)}
          style={styles.touchable}
          testID={testID}
        />
      </View>
    );
  }
  // The heading stays visible to screen readers here, because no target covers the card and the
  // buttons are labeled just with the names. Their test ids count from 0, so the second logo is
  // `SponsorsCard-1` by default.
  return (
    <View style={[styles.container, BOTTOM_SPACE]}>
      <OptionalText testID={textId} numberOfLines={2} style={styles.cardTitleMultiple}>
        {text}
      </OptionalText>
      <View style={styles.multiSponsorContainer}>
        {sponsors.map((sponsor, position) => (
          <TouchableOpacity
            {...injectTestId(`${testID}-${position}`)}
            key={sponsor.id}
            role="button"
            aria-label={sponsor.name}
            hitSlop={6}
            onPress={() => onPress?.(sponsor.id)}
            style={styles.imageContainerMultiple}
          >
            <Logo {...sponsor} />
          </TouchableOpacity>
        ))}
      </View>
    </View>
  );
}
