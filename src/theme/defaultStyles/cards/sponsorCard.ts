/*
 * Declares the look of a sponsor card, which shows one sponsor beside its title or several in a
 * row that wraps. The slots ending in `Multiple` belong to the second layout.
 */
import { color, textOn, textStyle } from '../../styleReferences';
import { fill } from '../sharedEntries';
import { styleTable } from '../styleTable';

/**
 * The empty image has the same 32 by 32 as a real one, so a missing logo doesn't move the text.
 * The top margin of 12 on the items also separates wrapped rows.
 */
export const sponsorCard = styleTable({
  container: {
    backgroundColor: color('platform.surface1'),
    paddingTop: 4,
    paddingLeft: 24,
    paddingRight: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  textContainer: { flex: 1 },
  multiSponsorContainer: { flex: 1, flexDirection: 'row', flexWrap: 'wrap' },
  title: textStyle('h6', { color: textOn('platform.surface1') }),
  cardTitle: textStyle('caption1', {
    color: textOn('platform.surface1', { opacity: 70 }),
    marginRight: 16,
    marginTop: 12,
  }),
  cardTitleMultiple: textStyle('caption1', {
    color: textOn('platform.surface1', { opacity: 70 }),
    marginTop: 12,
  }),
  emptyImageTitle: textStyle('caption1'),
  pressed: { backgroundColor: color('platform.background2') },
  touchable: fill,
  imageContainer: { marginRight: 8, marginTop: 12 },
  sponsorImage: { width: 32, height: 32, resizeMode: 'contain' },
  imageContainerMultiple: { marginHorizontal: 6, marginTop: 12 },
  emptyImageContainer: {
    width: 32,
    height: 32,
    backgroundColor: color('primary'),
    alignItems: 'center',
    justifyContent: 'center',
  },
});
