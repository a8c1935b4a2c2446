/*
 * Describes the look of session enrollment, with a common frame and separate sections for
 * resolving conflicts and selecting from a group.
 */
import { color, textOn, textStyle } from '../../styleReferences';
import { disabledButtonBackground } from '../slots';
import { styleTable } from '../styleTable';

/**
 * The close button is out of the layout flow and needs 24 + 14 = 38 points of height, which fit in
 * the 40 of closeButtonContainer. In a conflict row, nameAndDetails takes the width that
 * actionWrapper leaves. Both sections repeat the same itemContainer, so a change to one does not
 * reach the other. selectActive follows the background of disabled buttons through its slot.
 */
export const sessionEnrollmentScreen = styleTable({
  common: {
    mainContainer: { flex: 1, backgroundColor: color('platform.background2') },
    container: { marginTop: 24, height: '100%' },
    closeButtonContainer: { height: 40 },
    closeButton: {
      color: color('platform.onLight'),
      minWidth: 0,
      height: 14,
      width: 14,
      marginTop: 24,
      marginRight: 32,
      right: 0,
      position: 'absolute',
    },
    actionButton: { padding: 32, backgroundColor: color('platform.background1') },
  },
  sessionConflict: {
    sectionContainer: { paddingVertical: 32 },
    selectedSessionContainer: { backgroundColor: color('platform.background1') },
    itemContainer: { flexDirection: 'row', alignItems: 'center', paddingLeft: 32, paddingRight: 16 },
    sectionHeader: textStyle('h3', {
      color: textOn('platform.background2'),
      paddingBottom: 16,
      paddingHorizontal: 32,
    }),
    nameAndDetails: { flex: 7 },
    actionWrapper: {
      alignItems: 'center',
      justifyContent: 'center',
      marginRight: 5,
      marginLeft: 16,
      minWidth: 28,
      height: 28,
    },
    selectActive: { color: textOn(disabledButtonBackground, { opacity: 30 }) },
  },
  sessionGroupSelect: {
    mainContainer: { flex: 1, backgroundColor: color('platform.background1') },
    itemContainer: { flexDirection: 'row', alignItems: 'center', paddingLeft: 32, paddingRight: 16 },
    sectionContainer: {},
  },
});
