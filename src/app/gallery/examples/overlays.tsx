import { type ReactNode, useContext, useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { Lightbox, OutlinedButton, PhotoLightbox, Popup, ThemeContext } from '@/components';
import type { Examples } from '../example';
import { sampleScenery } from '../samplePhotos';
import type { SampleTexts } from '../sampleTexts';

const stage = { height: 560, overflow: 'hidden' } as const;

/** A screen with an overlay, which a button brings back. */
function Stage({
  texts,
  children,
}: {
  texts: SampleTexts;
  children: (overlay: { onDismiss: () => void; blurredViewRef: React.RefObject<View | null> }) => ReactNode;
}) {
  const { text, colors } = useContext(ThemeContext).theme;
  const [isShown, setIsShown] = useState(true);
  const blurredViewRef = useRef<View>(null);
  return (
    <View style={stage}>
      <View ref={blurredViewRef}>
        <Text style={[text.h2, { color: colors.fontBase, margin: 24 }]}>{texts.session}</Text>
        <OutlinedButton label={texts.action} onPress={() => setIsShown(true)} />
      </View>
      {isShown && children({ blurredViewRef, onDismiss: () => setIsShown(false) })}
    </View>
  );
}

export const overlays: Examples = {
  Lightbox: function LightboxExample({ texts }) {
    const { text, colors } = useContext(ThemeContext).theme;
    return (
      <Stage texts={texts}>
        {(overlay) => (
          <Lightbox {...overlay}>
            <Text style={[text.body1, { color: colors.platform.onDark }]}>{texts.paragraph}</Text>
          </Lightbox>
        )}
      </Stage>
    );
  },
  Popup: ({ texts }) => (
    <Stage texts={texts}>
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
    <Stage texts={texts}>
      {(overlay) => (
        <PhotoLightbox {...overlay} imageUri={sampleScenery(30)} imageAccessibilityLabel={texts.event} />
      )}
    </Stage>
  ),
  'Photo that is missing': ({ texts }) => (
    <Stage texts={texts}>
      {(overlay) => <PhotoLightbox {...overlay} imageUri="data:image/png;base64,x" />}
    </Stage>
  ),
};
