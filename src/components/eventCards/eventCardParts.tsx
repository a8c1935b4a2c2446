/*
 * Holds the pieces that the event cards share, from the styles hook and the picture to the address
 * and the footer. None of them stores whether a card is collapsed: the toggle gets that value and
 * its setter from the card, and the branded footer passes both on to it unchanged.
 */
import type { ReactNode } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, Text, useColorScheme, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { ButtonSize } from '../buttons/buttonStyles';
import { IconButton } from '../buttons/IconButton';
import { getIsIOSScreenDark, useSmartInvertIcons } from '../device/smartInvert';
import { Icon } from '../icons/Icon';
import { Photo } from '../images/Photo';
import { injectTestId } from '../testIds';
import { formatAddress, type VenueAddress } from './eventTexts';

/**
 * The default base for the identifiers of a card and its parts, which append suffixes such as
 * `-address`.
 */
export const EVENT_CARD_TEST_ID = 'event-card';

/**
 * Used as `maxFontSizeMultiplier`. With a system font scale of 3, a text of 14 points grows to 28
 * and not to 42.
 */
export const EVENT_CARD_MAX_FONT_SCALE = 2;

export const useEventCardStyles = () => useStylesContext().styles.cards.eventCard;

export function EventPicture({
  icon,
  style,
  testID,
}: {
  icon?: string;
  style: StyleProp<ImageStyle>;
  testID: string;
}) {
  // Affects only the placeholder. Smart Invert matters besides the color scheme, because it
  // changes the background that the user sees.
  const isOnDark = getIsIOSScreenDark(useColorScheme(), useSmartInvertIcons().isSmartInvertEnabled);
  return (
    <Photo
      uri={icon}
      placeholderName={isOnDark ? 'event_icon_on_dark' : 'event_icon_on_light'}
      style={style}
      testID={`${testID}-icon`}
    />
  );
}

export function Address({ testID = EVENT_CARD_TEST_ID, ...address }: VenueAddress & { testID?: string }) {
  const look = useEventCardStyles();
  const lines = formatAddress(address);
  if (!lines) return null;
  // Equal lines are shown once: a venue "Hall" whose `address1` is also "Hall" gives a single
  // line. The `Set` keeps the order, and it also keeps the keys unique, because the text of a line
  // is its key.
  return (
    <View style={look.innerContent} {...injectTestId(`${testID}-address`)}>
      <Icon name="location_small" color={look.icon.tintColor} style={look.icon} />
      <View style={look.addressTextContainer}>
        {[...new Set(lines)].map((line) => (
          <Text key={line} style={look.secondaryText.base}>
            {line}
          </Text>
        ))}
      </View>
    </View>
  );
}

interface ToggleProps {
  testID: string;
  isCollapsed: boolean;
  /**
   * Gets the next value, which the toggle computes from `isCollapsed`, so both have to belong to
   * the same state.
   */
  setCollapsed: (isCollapsed: boolean) => void;
}

export function ExpandToggle({ testID, isCollapsed, setCollapsed }: ToggleProps) {
  const { translate } = useLocale();
  const { tintColor, ...style } = useEventCardStyles().toggleButton;
  return (
    <IconButton
      size={ButtonSize.SMALL}
      iconName={isCollapsed ? 'expand_small' : 'collapse_small'}
      accessibilityLabel={translate(isCollapsed ? 'EventSearch-Expand' : 'EventSearch-Collapse')}
      tintColor={tintColor}
      hitSlop={16}
      style={style}
      onPress={() => setCollapsed(!isCollapsed)}
      testID={`${testID}-expand-event-button`}
    />
  );
}

/**
 * The live region stays mounted while `deleteButton` changes, so that screen readers can announce
 * the new content.
 */
export function BrandedAppEventCardFooter({
  isExpandable,
  deleteButton,
  ...toggle
}: ToggleProps & { isExpandable: boolean; deleteButton: ReactNode }) {
  const eventCardStyles = useEventCardStyles();
  return (
    <View style={[eventCardStyles.brandedFooterContent, styles.footer]}>
      {isExpandable ? <ExpandToggle {...toggle} /> : null}
      <View aria-live="polite">{deleteButton}</View>
    </View>
  );
}

const styles = StyleSheet.create({ footer: { alignItems: 'center' } });
