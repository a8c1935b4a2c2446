import { type ReactNode, type RefObject, useContext, useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { OutlinedButton, ThemeContext } from '@/components';
import type { SampleTexts } from './sampleTexts';

interface Overlay {
  onDismiss: () => void;
  blurredViewRef: RefObject<View | null>;
}

interface Props {
  texts: SampleTexts;
  height: number;
  children: (overlay: Overlay) => ReactNode;
}

/** Shows an overlay on top of a sample screen, which has a button to open the overlay again. */
export function OverlayDemo({ texts, height, children }: Props) {
  const { text, colors } = useContext(ThemeContext).theme;
  const [isShown, setIsShown] = useState(true);
  const blurredViewRef = useRef<View>(null);
  return (
    <View style={{ height, overflow: 'hidden' }}>
      <View ref={blurredViewRef} style={{ padding: 24, gap: 24 }}>
        <Text style={[text.h2, { color: colors.fontBase }]}>{texts.session}</Text>
        <OutlinedButton label={texts.action} onPress={() => setIsShown(true)} />
      </View>
      {isShown && children({ blurredViewRef, onDismiss: () => setIsShown(false) })}
    </View>
  );
}
