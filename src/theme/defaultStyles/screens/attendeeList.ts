/*
 * Sizes the attendee carousel, a horizontal row of photo cards with a square image on the left.
 * The measures depend on each other and have to change together.
 */
import { color, literalColor, textOn, textStyle } from '../../styleReferences';
import { styleTable } from '../styleTable';

/**
 * The height of 88 recurs in the item, shadow and image, and the list adds 2 to it. The overlay is
 * 88 wide to cover just the image, which leaves 272 - 88 = 184 for the rest of the card.
 */
export const attendeeList = styleTable({
  attendeeCarousel: {
    sectionTitle: {
      button: { color: textOn('action') },
    },
    photoCardList: {
      container: { overflow: 'visible' },
      list: {
        horizontal: { height: 90 },
      },
      item: {
        horizontal: { width: 272, height: 88 },
        photoCard: {
          horizontal: {
            shadow: { height: 88 },
            overflowContainer: {
              height: '100%',
              borderRadius: 8,
              backgroundColor: color('platform.surface1'),
              elevation: 3,
            },
            container: { paddingRight: 12 },
            text1: { marginLeft: 12, marginBottom: 0 },
            text2: textStyle('h6', {
              marginLeft: 12,
              fontSize: 13,
              color: color('platform.surface2', { opacity: 70 }),
            }),
            image: { height: 88, width: 88 },
            dismiss: { tintColor: literalColor('#1A2026', { opacity: 50 }), right: -2.51, top: -3 },
            dimmerOverlay: { width: 88 },
          },
        },
        sectionContainer: { marginBottom: 0 },
      },
      separator: { width: 10 },
      content: { paddingHorizontal: 8 },
      indicators: { alignSelf: 'center', marginBottom: 8 },
    },
    sectionContainer: { marginBottom: 0 },
  },
});
