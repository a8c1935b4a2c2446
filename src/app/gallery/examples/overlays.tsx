/*
 * Shows lightboxes and a popup opened over a sample page. OverlayDemo calls the function it gets
 * as a child with the overlay's props, and each example spreads these into its component, so
 * opening and closing stay with OverlayDemo. The last example gives the photo a data URI whose
 * payload is one base64 character, too short to encode even a byte, so that loading fails.
 */
import { useContext } from 'react';
import { Text } from 'react-native';
import { Lightbox, PhotoLightbox, Popup, ThemeContext } from '@/components';
import type { Examples } from '../example';
import { OverlayDemo } from '../OverlayDemo';
import { sampleScenery } from '../samplePhotos';

export const overlays: Examples = {
  Lightbox: function LightboxExample({ texts }) {
    // Read outside the render function below, because hooks belong at the top of a component and
    // not in a callback that OverlayDemo calls.
    const { text, colors } = useContext(ThemeContext).theme;
    return (
      <OverlayDemo texts={texts} height={560}>
        {(overlay) => (
          <Lightbox {...overlay}>
            <Text style={[text.body1, { color: colors.platform.onDark }]}>{texts.paragraph}</Text>
          </Lightbox>
        )}
      </OverlayDemo>
    );
  },
  // The overlay props are spread first, so a text given here would win over a prop of the same
  // name.
  Popup: ({ texts }) => (
    <OverlayDemo texts={texts} height={560}>
      {(overlay) => (
        <Popup
          {...overlay}
          headerText={texts.headline}
          subHeaderText={texts.sentence}
          bodyText={texts.paragraph}
        />
      )}
    </OverlayDemo>
  ),
  // The picture is generated from a hue, so the example needs no network.
  Photo: ({ texts }) => (
    <OverlayDemo texts={texts} height={560}>
      {(overlay) => (
        <PhotoLightbox {...overlay} imageUri={sampleScenery(30)} imageAccessibilityLabel={texts.event} />
      )}
    </OverlayDemo>
  ),
  'Photo that is missing': ({ texts }) => (
    <OverlayDemo texts={texts} height={560}>
      {(overlay) => <PhotoLightbox {...overlay} imageUri="data:image/png;base64,x" />}
    </OverlayDemo>
  ),
};
