/*
 * Declares the look of the calendar list and its loading placeholders.
 */
import { color } from '../../styleReferences';
import { styleTable } from '../styleTable';

/**
 * `backgroundColor` at the top level is a bare color, not a style object, so it can't be passed as
 * a style by itself.
 */
export const calendar = styleTable({
  container: { width: '100%', paddingVertical: 24 },
  backgroundColor: color('platform.background2'),
  placeHolderItem: {
    container: {
      backgroundColor: color('platform.background2'),
      paddingBottom: 8,
      paddingLeft: 16,
      paddingTop: 8,
    },
    placeholderTextContainer: { borderRadius: 4 },
    placeholderPrimaryText: { height: 96 },
    placeholderSecondaryText: { height: 24, marginBottom: 4 },
    placeholderTertiaryText: { height: 24 },
  },
});
