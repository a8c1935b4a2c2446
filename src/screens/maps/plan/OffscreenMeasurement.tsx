import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { Size } from '@/components/overlays/photoGeometry';
import { useStylesContext } from '@/theme';

interface Props {
  onSize: (size: Size) => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Lays out a copy that nobody sees, of something whose size has to be known before it shows. */
export function OffscreenMeasurement({ onSize, style, children }: Props) {
  const { dynamicContent } = useStylesContext().styles.screens.eventGuide.interactiveVenueMap;
  return (
    <View
      aria-hidden
      style={[dynamicContent, style]}
      onLayout={({ nativeEvent: { layout } }) => {
        // A browser reports no size for a screen that lies behind another.
        if (layout.height > 0) onSize({ width: layout.width, height: layout.height });
      }}
    >
      {children}
    </View>
  );
}
