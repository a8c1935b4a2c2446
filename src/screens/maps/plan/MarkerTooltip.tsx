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

/** The selected pin's name, in a bubble whose tail points at it. */
export function MarkerTooltip({ text, size, placement }: { text: string; size: Size; placement: Placement }) {
  const { container, tail } = useMapStyles().markerTooltip;
  const { direction, ...tailOffset } = placement.tail;
  return (
    <>
      {/* A width that was rounded down would break the line. */}
      <View style={[container, placement.tooltip, { width: size.width + 1 }]}>
        <TooltipBubble text={text} />
      </View>
      <View style={[tail.container, tail[direction], tailOffset]} />
    </>
  );
}
