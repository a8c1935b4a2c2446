/*
 * Styles the connections list, its invitations and the row shown when it is empty.
 * `backgroundColor` is a bare color, not a style object.
 */
import { color, textOn, textStyle } from '../../styleReferences';
import { styleTable } from '../styleTable';

/**
 * In the headers the specific `paddingTop` of 40 wins over `padding`, so the other three sides
 * keep 24. The text beside the 97 wide icon has `flex: 1`, so it wraps in the remaining width.
 */
export const connections = styleTable({
  backgroundColor: color('platform.background2'),
  invitationsContainer: { paddingBottom: 40 },
  invitationsHeader: { padding: 24, paddingTop: 40 },
  listHeader: { padding: 24, paddingTop: 40, backgroundColor: color('platform.background1') },
  headerText: textStyle('h3'),
  emptyList: {
    container: {
      flexDirection: 'row',
      alignItems: 'center',
      paddingHorizontal: 24,
      paddingBottom: 16,
      backgroundColor: color('platform.background1'),
    },
    icon: { height: 97, width: 97, marginRight: 24 },
    textContainer: { flex: 1, paddingVertical: 9.5 },
    titleText: textStyle('h4'),
    subtitleText: textStyle('body1', {
      marginBottom: 40,
      color: textOn('platform.background2', { opacity: 70 }),
    }),
    subContainer: { backgroundColor: color('platform.background1'), paddingHorizontal: 24 },
    buttonContainer: {
      paddingHorizontal: 56,
      paddingBottom: 24,
      backgroundColor: color('platform.background1'),
    },
  },
});
