/*
 * Describes the look of a tooltip.
 */
import { color, textStyle } from '../styleReferences';
import { styleTable } from './styleTable';

/**
 * The margins of the text, not a padding of the container, keep it off the edges.
 */
export const tooltip = styleTable({
  container: { backgroundColor: color('platform.surface2', { opacity: 80 }), borderRadius: 8 },
  text: textStyle('body2', {
    color: color('platform.onDark'),
    marginHorizontal: 32,
    marginVertical: 24,
    textAlign: 'center',
  }),
});
