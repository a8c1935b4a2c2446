import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { Size } from '@/components/overlays/photoGeometry';
import { useStylesContext } from '@/theme';

interface Props {
  onSize: (size: Size) => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Renders an invisible copy of content to measure its size before the content is shown. */
export function OffscreenMeasurement({ onSize, style, children }: Props) {
  const { dynamicContent } = useStylesContext().styles.screens.eventGuide.interactiveVenueMap;
  return (
    <View
      aria-hidden
      style={[dynamicContent, style]}
      onLayout={({ nativeEvent: { layout } }) => {
        // Browsers report a height of 0 while another screen covers this one.
        if (layout.height > 0) onSize({ width: layout.width, height: layout.height });
      }}
    >
      {children}
    </View>
  );
}
