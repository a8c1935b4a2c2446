/*
 * Draws a title with an optional badge, an icon at the side and an optional description below. The
 * texts are hidden from screen readers, and a `CardPressTarget` that comes last, above everything
 * else, carries their joined label and takes the presses. Its handlers drive the pressed look of
 * the container. The look mixes the styles of `card4` with those of `menuCard`, so a change to the
 * former shows here too.
 */
import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useStylesContext } from '@/theme';
import { usePressed } from '../buttons/usePressed';
import { Icon, type IconName } from '../icons/Icon';
import { OptionalText } from '../OptionalText';
import { injectTestId } from '../testIds';
import { joinTexts } from '../utilities/texts';
import { CardPressTarget } from './CardPressTarget';

interface Props {
  title: string;
  /** A small badge beside the title. */
  subtitle?: string;
  description?: string;
  /** Without a `size`, the icon has the size that its name implies. */
  iconProps?: { iconName: IconName; size?: 'small' | 'medium' | 'large'; style?: StyleProp<ImageStyle> };
  onPress?: () => void;
  accessibilityLabel?: string;
  /**
   * Turns off the press target and applies the disabled style to the icon. The texts keep their
   * look, and the label can still be read out.
   */
  isDisabled?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A menu entry that is drawn as a card. */
function MenuCardContent({
  title,
  subtitle,
  description,
  iconProps = { iconName: 'add_session_medium', size: 'medium' },
  onPress,
  accessibilityLabel,
  isDisabled = false,
  style,
  testID = 'MenuCard',
}: Props) {
  const { cards, icons } = useStylesContext().styles;
  const { card4, menuCard } = cards;
  // The tint is taken out because it goes to the `Icon` as its color. What remains styles the box
  // around the icon.
  const { tintColor, ...iconBox } = menuCard.iconContainer;
  const { isPressed, pressHandlers } = usePressed();
  // `menuCard.container` comes after the caller's `style` and the pressed look, so it wins
  // wherever they set the same property.
  return (
    <View style={[card4.container, isPressed && card4.pressed, style, menuCard.container]}>
      <View style={[menuCard.contentContainer, layout.row]}>
        <View aria-hidden style={[card4.textContainer, menuCard.textContainer, layout.texts]}>
          <OptionalText testID={`${testID}-title`} style={[card4.title, layout.title]}>
            {title}
          </OptionalText>
          {subtitle ? (
            <View style={[menuCard.badgeContainer, layout.title]}>
              <OptionalText testID={`${testID}-subtitle`} style={[card4.subtitle, menuCard.badge]}>
                {subtitle}
              </OptionalText>
            </View>
          ) : null}
        </View>
        <View style={[card4.buttonContainer, iconBox]}>
          <Icon
            {...injectTestId(`${testID}-icon`)}
            name={iconProps.iconName}
            color={tintColor}
            style={[
              iconProps.size && icons[iconProps.size],
              iconProps.style,
              isDisabled && menuCard.iconDisabled,
            ]}
          />
        </View>
      </View>
      {description ? (
        <View aria-hidden style={[menuCard.descriptionContainer, layout.description]}>
          <OptionalText testID={`${testID}-description`} style={menuCard.description}>
            {description}
          </OptionalText>
        </View>
      ) : null}
      <CardPressTarget
        {...pressHandlers}
        aria-label={accessibilityLabel || joinTexts(title, subtitle, description)}
        disabled={isDisabled}
        onPress={onPress}
        style={card4.touchable}
        testID={testID}
      />
    </View>
  );
}

/**
 * `DetailMenu` derives the type of its rows from the props of this component, so a prop added or
 * renamed here changes what its items accept.
 */
export const MenuCard = (props: Props) => <MenuCardContent {...props} />;

const layout = StyleSheet.create({
  row: { alignSelf: 'stretch' },
  texts: { columnGap: 8 },
  title: { maxWidth: '100%' },
  description: { alignSelf: 'stretch', paddingHorizontal: 16 },
});
