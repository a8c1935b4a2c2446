/*
 * Styles a card with a banner image on top, a title, a small label, a description and a button,
 * and also carries a measurement for its row of logos. Text colours are derived from the surface
 * colour of the card.
 */
import { color, textOn, textStyle } from '../../styleReferences';
import { fill } from '../sharedEntries';
import { styleTable } from '../styleTable';

/**
 * The shadow offset is negative, so the shadow falls above the card instead of below. The image
 * rounds its top corners by 8 to match roundCorner. widthOffset is not a React Native style
 * property, so it has to be read as a number and used in a width calculation. alignSelf:
 * 'flex-start' keeps the label's tinted background as wide as its text instead of the full row.
 */
export const exhibitorCategoryCard = styleTable({
  container: {
    backgroundColor: color('platform.surface1'),
    flexDirection: 'column',
    alignItems: 'center',
    justifyContent: 'space-between',
    shadowOffset: { width: 0, height: -2 },
    shadowColor: color('platform.surface2'),
    shadowRadius: 4,
    shadowOpacity: 0.1,
  },
  textContainer: { flex: 1 },
  contentContainer: {
    flexDirection: 'row',
    padding: 10,
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  // Difference in width between the card and its row of logos.
  carouselContainer: { widthOffset: 24 },
  image: { minWidth: '100%', height: 55, borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  title: textStyle('h4', { color: textOn('platform.surface1'), fontWeight: 'bold', marginBottom: 8 }),
  subtitleContainer: {
    display: 'flex',
    alignItems: 'center',
    justifyContent: 'center',
    paddingTop: 6,
    paddingBottom: 6,
    paddingRight: 8,
    paddingLeft: 8,
    alignSelf: 'flex-start',
    borderRadius: 3,
    backgroundColor: color('platform.onLight', { opacity: 10 }),
  },
  subtitleText: textStyle('caption2Active', {
    color: textOn('platform.surface1', { opacity: 70 }),
    fontWeight: 'bold',
  }),
  description: textStyle('body1', { marginTop: 8 }),
  pressed: { backgroundColor: '#F8F8F8' },
  touchable: fill,
  buttonContainer: { marginLeft: 16 },
  roundCorner: { borderRadius: 8 },
});
