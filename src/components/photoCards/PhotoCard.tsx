import { useState } from 'react';
import { type ImageStyle, Pressable, type StyleProp, StyleSheet, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { IconButton } from '../buttons/IconButton';
import { Photo } from '../images/Photo';
import { findPlaceholderImage } from '../images/placeholderImages';
import { resolveTestId } from '../testIds';
import { useThemedStyles } from '../useThemedStyles';
import { type PhotoCardText, PhotoCardTexts } from './PhotoCardTexts';
import { type PhotoCardStyles, photoCardVariants } from './photoCardVariants';
import { VideoPlayIcon, type VideoPlayIconProps } from './VideoPlayIcon';

/** The content of a photo card. */
export interface PhotoCardContent extends PhotoCardText {
  id: string;
  imageURL?: string;
  showPlayIcon?: boolean;
}

interface PhotoCardStyleOverrides extends PhotoCardStyles {
  playIcon?: VideoPlayIconProps['styles'];
  /** Style of the icon before the subtitles. */
  iconStyle?: StyleProp<ImageStyle>;
  /** Style of the button that dismisses the card. `tintColor` is the color of the button's icon. */
  dismiss?: StyleProp<ImageStyle>;
}

export interface PhotoCardProps extends PhotoCardContent {
  placeholderName?: string;
  showSquareImage?: boolean;
  /** Whether the picture is beside the texts instead of behind them. */
  horizontal?: boolean;
  isMiniature?: boolean;
  onPress?: (card: Pick<PhotoCardContent, 'id' | 'title' | 'subtitle1'>) => void;
  /** Called when the texts are pressed. Presses on the rest of the card still call `onPress`. */
  onTextContainerPress?: () => void;
  onDismiss?: () => void;
  groupControlHint?: string;
  styles?: { horizontal?: PhotoCardStyleOverrides; vertical?: PhotoCardStyleOverrides };
  testID?: string;
}

/** A card with a picture and a title. In the horizontal layout, it also shows up to two subtitles. */
export function PhotoCard({
  id,
  imageURL,
  showPlayIcon = false,
  placeholderName = '',
  showSquareImage = false,
  horizontal = false,
  isMiniature = false,
  onPress,
  onTextContainerPress,
  onDismiss,
  groupControlHint,
  styles: allOverrides,
  testID = 'photo-card',
  ...text
}: PhotoCardProps) {
  const { title, subtitle1 } = text;
  const layout = horizontal ? 'horizontal' : 'vertical';
  const themed = useThemedStyles(photoCardVariants[isMiniature ? 'miniature' : 'full'][layout]);
  const overrides = allOverrides?.[layout] ?? {};
  const container = showPlayIcon ? (themed.videoContainer ?? themed.container) : themed.container;

  // A caller's vertical padding moves only the texts away from the card's edges. Negative margins extend the picture to
  // the edges again.
  const { paddingVertical: textPadding = 0 } = StyleSheet.flatten(overrides.container) ?? {};

  const { translate } = useLocale();
  const [isPressed, setIsPressed] = useState(false);
  const pressed = { onPressIn: () => setIsPressed(true), onPressOut: () => setIsPressed(false) };

  const texts = (
    <PhotoCardTexts
      {...text}
      showSubtitles={horizontal}
      usualNumberOfLines={horizontal || isMiniature ? 2 : 1}
      cardStyles={themed}
      overrides={overrides}
      iconStyle={overrides.iconStyle}
      testID={testID}
    />
  );
  const textContainer = [
    themed.textContainer,
    overrides.textContainer,
    isPressed && themed.textContainerPressed,
  ];

  return (
    <View style={[themed.shadow, overrides.shadow]}>
      <View style={[styles.overflow, overrides.overflowContainer]}>
        <Pressable
          {...resolveTestId({ testID })}
          {...pressed}
          role="button"
          aria-label={[title, subtitle1].filter(Boolean).join(', ')}
          accessibilityHint={groupControlHint}
          onPress={() => onPress?.({ id, title, subtitle1 })}
          style={[
            container,
            overrides.container,
            showSquareImage && [themed.squareImageContainer, overrides.squareImageContainer],
          ]}
        >
          <Photo
            aria-hidden
            uri={imageURL}
            placeholderName={
              findPlaceholderImage(placeholderName) ? placeholderName : 'profile_image_placeholder'
            }
            style={
              showSquareImage && themed.squareImage
                ? [themed.squareImage, overrides.squareImage]
                : [themed.image, overrides.image, { marginVertical: -Number(textPadding) }]
            }
          />
          <VideoPlayIcon showPlayIcon={showPlayIcon} styles={overrides.playIcon} />
          {!showSquareImage && (
            <View
              pointerEvents="none"
              style={[
                themed.dimmerOverlay,
                overrides.dimmerOverlay,
                styles.dimmer,
                isPressed && styles.dimmed,
              ]}
            />
          )}
          {onTextContainerPress ? (
            // Hidden from screen readers and keyboards, for which the card itself is the button.
            <Pressable
              {...pressed}
              accessible={false}
              tabIndex={-1}
              onPress={onTextContainerPress}
              style={textContainer}
            >
              {texts}
            </Pressable>
          ) : (
            <View style={textContainer}>{texts}</View>
          )}
        </Pressable>
        {onDismiss && (
          <IconButton
            iconName="close_medium"
            size="medium"
            aria-label={translate('RecommendationCard-DismissButton-AccessibilityLabel', { name: title })}
            textColor={StyleSheet.flatten(overrides.dismiss)?.tintColor?.toString()}
            onPress={onDismiss}
            style={[styles.dismissButton, overrides.dismiss as StyleProp<object>]}
            testID={`${testID}-dismiss-${id}`}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  overflow: { flex: 1, overflow: 'visible' },
  dimmer: { backgroundColor: 'black', opacity: 0 },
  dimmed: { opacity: 0.2 },
  dismissButton: { position: 'absolute', top: 0, right: 0 },
});
