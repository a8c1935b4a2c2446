/*
 * Declares the look of lists whose items are cards.
 */
import { color } from '../../styleReferences';
import { cardShadow } from '../sharedEntries';
import { styleTable } from '../styleTable';

/**
 * Clipping sits on `contentContainer`, apart from `container`, because on iOS a view with hidden
 * overflow also cuts off its own shadow.
 */
export const cardList = styleTable({
  container: { backgroundColor: color('platform.surface1'), borderRadius: 8, marginBottom: 2 },
  contentContainer: { borderRadius: 8, overflow: 'hidden' },
  spacer: { height: 8 },
  separator: { marginLeft: 16 },
  shadow: cardShadow,
  badgeContainer: { marginTop: 8, marginLeft: 8 },
  conflictBadgeContainer: { marginTop: 8, marginLeft: 8, marginBottom: 8, marginRight: 'auto' },
  wrapperView: { backgroundColor: color('platform.background2') },
});
