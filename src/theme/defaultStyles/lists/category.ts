/*
 * Declares the look of a list of categories with square avatars.
 */
import { textOn } from '../../styleReferences';
import { styleTable } from '../styleTable';

/**
 * `startElement` is as wide as the avatar, 48, so that texts line up whichever of them starts the
 * row.
 */
export const category = styleTable({
  itemSeparator: { marginLeft: 40 },
  item: {
    content: { alignSelf: 'flex-start', flex: 1 },
    squareAvatar: {
      justifyContent: 'center',
      alignItems: 'center',
      height: 48,
      width: 48,
      borderRadius: 6,
      marginRight: 16,
      overflow: 'hidden',
      position: 'relative',
    },
    avatarPlaceholder: { backgroundColor: textOn('platform.background1', { opacity: 10 }) },
    startElement: { width: 48, justifyContent: 'center', alignItems: 'center' },
  },
});
