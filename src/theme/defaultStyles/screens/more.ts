/*
 * Describes the look of the about and location information on the more screen.
 */
import { color, textOn, textStyle } from '../../styleReferences';
import { styleTable } from '../styleTable';

/**
 * Only property names are checked against the known styles; names of nested groups are free, which
 * is why tagsStyles can use p as a key. Its zero margin removes the space below such an element.
 */
export const more = styleTable({
  aboutAndLocationContainer: { paddingTop: 32 },
  aboutInfoContainer: { paddingBottom: 32 },
  tagsStyles: {
    p: { marginBottom: 0 },
  },
  richTextWrapper: { marginBottom: 20 },
  aboutInfoTitle: textStyle('h4', {
    paddingHorizontal: 16,
    textAlign: 'left',
    color: textOn('platform.background1'),
  }),
  aboutInfoDescription: textStyle('body2', {
    textAlign: 'left',
    color: color('platform.onLight', { opacity: 70 }),
  }),
  aboutInfoDescriptionView: { paddingTop: 24, paddingHorizontal: 24 },
  aboutInfoLocation: { paddingBottom: 32 },
  aboutInfoAnchorText: textStyle('h6', {
    paddingHorizontal: 24,
    textAlign: 'left',
    color: color('secondary'),
  }),
});
