/*
 * Draws one page of the banner carousel in a layout chosen by the banner's template. One layout
 * puts texts on a plain color, the other puts them over a blurred and tinted picture. Both decide
 * first whether the ground is dark and pass that on to the shared text block, which derives its
 * text and button colors from it.
 */
import { useContext } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { ThemeContext } from '@/theme';
import { isColorLight } from '@/theme/colors';
import { ContainedButton } from '../buttons/ContainedButton';
import { OptionalText } from '../OptionalText';
import { centeredColumn } from '../tabletLayout';
import {
  BANNER_ASPECT_RATIO,
  type BannerContent,
  FULL_IMAGE,
  getAlignment,
  hasText,
  type PagePosition,
  TEXT_AND_COLOR,
} from './banner';
import { BannerBlur, ContainBannerImage, CoverBannerImage } from './bannerImages';
import { PositionLabel } from './PositionLabel';

interface Props extends PagePosition {
  banner: BannerContent & { template: string };
  /**
   * Without a handler, the button is not shown even if the banner has a button text.
   */
  onPress?: () => void;
  /** Whether a banner without texts shows its whole picture, instead of a part that fills the banner. */
  isDevelop?: boolean;
  testID: string;
}

/** Banners have a fixed aspect ratio, so their texts have little room to grow. */
const MAX_FONT_SCALE = 1.2;

export function BannerCarouselItem(props: Props) {
  const { width } = useWindowDimensions();
  // A template other than the two below draws nothing, but the page keeps its full width, so the
  // pages after it stay at the offsets that paging expects.
  const { template } = props.banner;
  return (
    <View style={{ width }}>
      <View style={centeredColumn}>
        {template === TEXT_AND_COLOR && <TextAndColorBanner {...props} />}
        {template === FULL_IMAGE && <ExhibitorImageBanner {...props} />}
      </View>
    </View>
  );
}

function TextAndColorBanner(props: Props) {
  const { primary } = useContext(ThemeContext).theme.colors;
  // An empty string falls back to the primary color too, which the ?? operator would not do.
  const backgroundColor = props.banner.backgroundColor || primary;
  return (
    <View style={[styles.box, { backgroundColor }]} testID={props.testID}>
      <PositionLabel {...props} />
      <BannerTexts {...props} isOnDark={!isColorLight(backgroundColor)} reservesTitle />
    </View>
  );
}

function ExhibitorImageBanner(props: Props) {
  const { banner, isDevelop, testID } = props;
  const showsText = hasText(banner);
  // Only the exact value 'black' selects the light tint and the onLight text color. Any other
  // value, or none, gives the dark tint with onDark.
  const isOnDark = banner.fontColor !== 'black';
  const Picture = isDevelop && !showsText ? ContainBannerImage : CoverBannerImage;
  const tint = isOnDark ? 'rgba(0, 0, 0, 0.6)' : 'rgba(255, 255, 255, 0.4)';
  // Siblings drawn later lie on top. The tint must follow the picture and its blur, and the texts
  // come after the position label, which fills the box and would otherwise cover the button.
  return (
    <View style={styles.box} testID={testID}>
      <Picture imageAsset={banner.imageAsset} testID={`${testID}-image`} />
      {showsText && <BannerBlur />}
      <View
        style={[StyleSheet.absoluteFill, { backgroundColor: showsText ? tint : 'transparent' }]}
        testID={`${testID}-overlay`}
      />
      <PositionLabel {...props} altText={banner.imageAsset?.altText} />
      {showsText && <BannerTexts {...props} isOnDark={isOnDark} />}
    </View>
  );
}

/**
 * With reservesTitle, a missing title is drawn as a space, so the block keeps the height of a
 * title line.
 */
function BannerTexts({
  banner,
  onPress,
  isOnDark,
  reservesTitle,
  testID,
}: Props & { isOnDark: boolean; reservesTitle?: boolean }) {
  const { colors, text } = useContext(ThemeContext).theme;
  const { onDark, onLight } = colors.platform;
  // The button swaps the pair. Its background takes the text color and its label takes the other
  // one, so the button stands out from the banner and its label from the button.
  const [color, buttonLabelColor] = isOnDark ? [onDark, onLight] : [onLight, onDark];
  const { alignItems, textAlign } = getAlignment(banner);
  return (
    <View style={[styles.content, { alignItems }]} testID={`${testID}-content`}>
      {Boolean(banner.title || reservesTitle) && (
        <Text
          maxFontSizeMultiplier={MAX_FONT_SCALE}
          style={[text.h4, { color, textAlign }]}
          testID={`${testID}-title`}
        >
          {banner.title || ' '}
        </Text>
      )}
      <OptionalText
        maxFontSizeMultiplier={MAX_FONT_SCALE}
        style={[text.caption1, { color, textAlign }]}
        testID={`${testID}-body`}
      >
        {banner.body}
      </OptionalText>
      {banner.buttonText && onPress ? (
        <ContainedButton
          label={banner.buttonText}
          backgroundColor={color}
          textColor={buttonLabelColor}
          textCustomStyle={[text.h4, { color: buttonLabelColor }]}
          maxFontSizeMultiplier={MAX_FONT_SCALE}
          onPress={onPress}
          style={styles.button}
          testID={`${testID}-button`}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  // The parent limits the width. With a limit here, phones would calculate the height from the unlimited width.
  box: { width: '100%', aspectRatio: BANNER_ASPECT_RATIO, justifyContent: 'center', overflow: 'hidden' },
  content: { paddingHorizontal: 24, gap: 4 },
  button: { marginTop: 8, maxWidth: '100%' },
});
