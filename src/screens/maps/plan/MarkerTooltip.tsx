import { View } from 'react-native';
import type { Size } from '@/components/overlays/photoGeometry';
import { Tooltip } from '@/components/overlays/Tooltip';
import { useStylesContext } from '@/theme';
import type { Placement } from './tooltipPlacement';

const useMapStyles = () => useStylesContext().styles.screens.eventGuide.interactiveVenueMap;

export function TooltipBubble({ text }: { text: string }) {
  const { markerTooltip, markerTooltipStyle } = useMapStyles();
  return (
    <Tooltip
      text={text}
      containerStyle={[markerTooltip.tooltipContainer, markerTooltipStyle]}
      textStyle={markerTooltip.tooltipText}
    />
  );
}

/** A tooltip with the selected marker's name, whose tail points at the pin. */
export function MarkerTooltip({ text, size, placement }: { text: string; size: Size; placement: Placement }) {
  const { container, tail } = useMapStyles().markerTooltip;
  const { direction, ...tailOffset } = placement.tail;
  return (
    <>
      {/* One point wider than measured, since the text would wrap if its width had been rounded down. */}
      <View style={[container, placement.tooltip, { width: size.width + 1 }]}>
        <TooltipBubble text={text} />
      </View>
      <View style={[tail.container, tail[direction], tailOffset]} />
    </>
  );
}
