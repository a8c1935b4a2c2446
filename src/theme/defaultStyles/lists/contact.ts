/*
 * Declares the look of contact lists: section headers, rows and their avatars. The section header
 * is a table of its own because two slots are built from it.
 */
import { color, textOn, textStyle } from '../../styleReferences';
import { styleTable } from '../styleTable';

/**
 * A specific edge wins over `paddingVertical` and `paddingHorizontal`, so the padding is 24 above,
 * 12 below, 16 left and 40 right. The shadow's strength lies in its color, at 0.1, which is why
 * `shadowOpacity` is 1.
 */
const sectionHeader = styleTable({
  container: {
    flexDirection: 'row',
    paddingTop: 24,
    paddingVertical: 12,
    paddingHorizontal: 16,
    paddingRight: 40,
    backgroundColor: color('platform.background1'),
  },
  shadow: {
    shadowColor: 'rgba(0, 0, 0, 0.1)',
    shadowOffset: { width: 0, height: 2 },
    shadowRadius: 4,
    shadowOpacity: 1,
    elevation: 4,
  },
  text: textStyle('h4', { color: textOn('platform.background1') }),
});

/**
 * The exhibitor search differs in its header's background. Its `container` is spread again, since
 * a bare `backgroundColor` would replace the whole object and drop the paddings. The avatars share
 * a size of 48: a radius of 24 gives a circle, 6 a rounded square.
 */
export const contact = styleTable({
  sectionHeader,
  exhibitorSearchSectionHeader: {
    ...sectionHeader,
    container: { ...sectionHeader.container, backgroundColor: color('platform.background2') },
  },
  itemSeparator: { marginLeft: 40 },
  item: {
    containerShort: { paddingVertical: 12 },
    content: { justifyContent: 'center', flex: 1 },
    contentTall: { alignSelf: 'flex-start', flex: 1 },
    monogram: textStyle('h5', { color: textOn('primary') }),
    avatar: {
      justifyContent: 'center',
      alignItems: 'center',
      height: 48,
      width: 48,
      borderRadius: 24,
      marginRight: 16,
      overflow: 'hidden',
      position: 'relative',
    },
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
    avatarBackground: { backgroundColor: color('primary') },
    avatarPlaceholder: { backgroundColor: textOn('platform.background1', { opacity: 10 }) },
    photo: { alignSelf: 'center', height: 48, width: 48, position: 'absolute', flex: 1 },
    startElement: { width: 48, justifyContent: 'center', alignItems: 'center' },
    endElement: { justifyContent: 'center', alignItems: 'center', paddingLeft: 24 },
    itemHeader: {
      container: { justifyContent: 'center', paddingRight: 24, paddingLeft: 16 },
      emptyContainer: { alignItems: 'center', justifyContent: 'center', width: 36 },
    },
    headerContainer: { justifyContent: 'center', paddingRight: 24, paddingLeft: 16 },
    headerContainerEmpty: { alignItems: 'center', justifyContent: 'center', width: 36 },
  },
  backgroundColor: color('platform.background1'),
});
