import type { ReactNode } from 'react';
import { Animated, Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import type { AppTheme } from '@/theme';
import { getCardContainerStyles, getCardTextColor } from '../cards/cardStyles';
import { Icon } from '../icons/Icon';
import { OptionalText } from '../OptionalText';
import { injectTestId } from '../testIds';
import { useThemedStyles } from '../useThemedStyles';
import { AccessibilityNavigationWrapper } from '../utilities/AccessibilityNavigationWrapper';

export interface PersonCardItem {
  /** The id of the attendee. */
  id: string;
  fullName: string;
  title?: string | null;
  company?: string | null;
  pronouns?: string | null;
}

/** The fields of a connection, or of an invitation to connect, that the cards need. */
export interface ConnectionCardItem extends PersonCardItem {
  contactId: string;
  firstName: string;
  lastName: string;
  profileImage?: string;
  connectionStatus?: string;
  attendee?: { canMeet?: boolean | null };
}

export function connectionCardStyles(theme: AppTheme) {
  const text = { color: getCardTextColor(theme), textAlign: 'center' } as const;
  return StyleSheet.create({
    card: { ...getCardContainerStyles(theme), minHeight: 394, alignItems: 'center' },
    heading: { ...theme.text.h4, ...text },
    caption: { ...theme.text.caption1, ...text },
    body: { ...theme.text.body2, ...text, marginTop: 4 },
    mark: {
      position: 'absolute',
      top: 16,
      left: 16,
      width: 32,
      height: 32,
      borderRadius: 16,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: theme.colors.accent,
    },
    markIcon: { width: 16, height: 16, tintColor: theme.colors.fontBase },
  });
}

export function ConnectedMark({
  opacity = 1,
  testID,
}: {
  opacity?: Animated.Value | number;
  testID: string;
}) {
  const themed = useThemedStyles(connectionCardStyles);
  return (
    <Animated.View style={[themed.mark, { opacity }]}>
      <Icon {...injectTestId(testID)} name="connected" style={themed.markIcon} />
    </Animated.View>
  );
}

interface Props {
  item: PersonCardItem;
  avatar: ReactNode;
  /** An element with an absolute position in a corner of the card. */
  corner: ReactNode;
  onItemPress: (attendeeId: string) => void;
  style: StyleProp<ViewStyle>;
  testID: string;
  /** The suffix of all test identifiers. */
  testKey: string;
  /** The buttons. */
  children: ReactNode;
}

export function PersonCard({ item, avatar, corner, onItemPress, style, testID, testKey, children }: Props) {
  const { translate } = useLocale();
  const themed = useThemedStyles(connectionCardStyles);
  const { id, fullName, pronouns, title, company } = item;
  return (
    <AccessibilityNavigationWrapper>
      <View {...injectTestId(`${testID}-${testKey}`)} style={[themed.card, style]}>
        {corner}
        <Pressable role="link" onPress={() => onItemPress(id)} style={styles.person}>
          {avatar}
          <Text {...injectTestId(`${testID}-name-${testKey}`)} numberOfLines={2} style={themed.heading}>
            {fullName}
          </Text>
          <OptionalText testID={`${testID}-pronouns-${testKey}`} style={themed.caption}>
            {pronouns && `(${pronouns})`}
          </OptionalText>
          <OptionalText testID={`${testID}-title-company-${testKey}`} numberOfLines={4} style={themed.body}>
            {title && company
              ? translate('RecommendationsBlock-RecommendationCard-TitleCompany', { title, company })
              : title || company}
          </OptionalText>
        </Pressable>
        {children}
      </View>
    </AccessibilityNavigationWrapper>
  );
}

const styles = StyleSheet.create({
  person: { flexGrow: 1, alignSelf: 'stretch', alignItems: 'center', marginBottom: 16 },
});
