import { useContext } from 'react';
import { Text } from 'react-native';
import { Lightbox, PhotoLightbox, Popup, ThemeContext } from '@/components';
import type { Examples } from '../example';
import { Stage } from '../Stage';
import { sampleScenery } from '../samplePhotos';

export const overlays: Examples = {
  Lightbox: function LightboxExample({ texts }) {
    const { text, colors } = useContext(ThemeContext).theme;
    return (
      <Stage texts={texts} height={560}>
        {(overlay) => (
          <Lightbox {...overlay}>
            <Text style={[text.body1, { color: colors.platform.onDark }]}>{texts.paragraph}</Text>
          </Lightbox>
        )}
      </Stage>
    );
  },
  Popup: ({ texts }) => (
    <Stage texts={texts} height={560}>
      {(overlay) => (
        <Popup
          {...overlay}
          headerText={texts.headline}
          subHeaderText={texts.sentence}
          bodyText={texts.paragraph}
        />
      )}
    </Stage>
  ),
  Photo: ({ texts }) => (
    <Stage texts={texts} height={560}>
      {(overlay) => (
        <PhotoLightbox {...overlay} imageUri={sampleScenery(30)} imageAccessibilityLabel={texts.event} />
      )}
    </Stage>
  ),
  'Photo that is missing': ({ texts }) => (
    <Stage texts={texts} height={560}>
      {(overlay) => <PhotoLightbox {...overlay} imageUri="data:image/png;base64,x" />}
    </Stage>
  ),
};
