import { color, textOn, textStyle } from '../../styleReferences';
import { styleTable } from '../styleTable';

export const defaultList = styleTable({
  list: { width: '100%', alignSelf: 'flex-start', flex: 1, backgroundColor: color('platform.background1') },
  collapsibleList: { width: '100%', alignSelf: 'flex-start', backgroundColor: color('platform.background1') },
  separator: { height: 1, backgroundColor: textOn('platform.background1', { opacity: 10 }) },
  header: { height: 1, overflow: 'visible' },
  fullHeader: { paddingHorizontal: 16, paddingVertical: 8, backgroundColor: color('platform.background2') },
  headerTextContainer: { paddingHorizontal: 16, position: 'absolute', paddingVertical: 32 },
  headerText: textStyle('caption1', {
    color: textOn('platform.background1', { opacity: 70 }),
    width: '100%',
  }),
  contactListSectionHeader: {
    container: {
      overflow: 'visible',
      position: 'absolute',
      top: 1,
      left: 16,
      alignItems: 'center',
      justifyContent: 'center',
    },
    boundingBox: { backgroundColor: color('platform.background1') },
  },
  item: {
    container: {
      backgroundColor: color('platform.background1'),
      paddingVertical: 16,
      paddingRight: 16,
      display: 'flex',
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignContent: 'center',
    },
    containerActive: { backgroundColor: color('platform.background2') },
    placeholderTextContainer: { flex: 1 },
    captionText: textStyle('caption2', { color: textOn('platform.background1', { opacity: 70 }) }),
    primaryText: textStyle('h5', { color: textOn('platform.background1') }),
    secondaryText: textStyle('body2', { color: textOn('platform.background1', { opacity: 70 }) }),
    badgeStyles: { marginTop: 8, alignSelf: 'flex-start' },
    tertiaryText: textStyle('caption2', { color: textOn('platform.background1', { opacity: 70 }) }),
    placeholderText: {
      backgroundColor: textOn('platform.background1', { opacity: 10 }),
      transform: [{ scaleY: 0.8 }],
    },
    placeholderTextShort: { maxWidth: '25%' },
    placeholderTextMedium: { maxWidth: '50%' },
    placeholderTextLong: { maxWidth: '75%' },
    placeholderTextExtraLong: { maxWidth: '90%' },
  },
  headerSorting: {
    container: { paddingTop: 16, paddingHorizontal: 16, justifyContent: 'center', alignItems: 'flex-end' },
    text: textStyle('caption1', {
      // Only an opacity: the component chooses a color that is readable on its background.
      color: { opacity: 70 },
    }),
  },
});
