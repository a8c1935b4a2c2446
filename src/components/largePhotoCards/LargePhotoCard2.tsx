import { Pressable, View } from 'react-native';
import { useStylesContext } from '@/theme';
import { Photo } from '../images/Photo';
import { OptionalText } from '../OptionalText';
import { injectTestId } from '../testIds';

interface Props {
  imageURL: string;
  text?: string;
  onPress: () => void;
  testID?: string;
}

/** A card with a picture and a caption. Only the component gallery shows this card. */
export function LargePhotoCard2({ imageURL, text, onPress, testID = 'large-photo-card-2' }: Props) {
  const { container, image, dimmer, scrim, text: caption } = useStylesContext().styles.cards.largePhotoCard2;
  return (
    <Pressable {...injectTestId(testID)} role="button" aria-label={text} onPress={onPress} style={container}>
      {({ pressed }) => (
        <>
          <Photo uri={imageURL} accessibilityLabel="" style={image} testID={`${testID}-image`} />
          <View style={[dimmer.base, pressed && dimmer.active]} />
          {text ? (
            <View style={[scrim.base, pressed && scrim.active]}>
              <OptionalText
                testID={`${testID}-text`}
                numberOfLines={1}
                maxFontSizeMultiplier={2}
                style={caption}
              >
                {text}
              </OptionalText>
            </View>
          ) : null}
        </>
      )}
    </Pressable>
  );
}
