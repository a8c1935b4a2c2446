/*
 * Declares the look of section titles, banner images, the time zone bar and the header with an
 * avatar. Text and icons of the avatar header take their color from `headerBackground`, a
 * reference to the slot of the header's background, and not from a palette name, so they are
 * matched to the color the header really has.
 */
import { color, textOn, textStyle } from '../styleReferences';
import { fill } from './sharedEntries';
import { headerBackground } from './slots';
import { styleTable } from './styleTable';

/**
 * The avatar header's title is absolute with 52 free on both sides, which keeps it centered
 * whatever buttons stand beside it: a header 375 wide leaves 271. Radii are half the image size,
 * 42 for 84 and 12 for 24, so changing a size means changing its radius.
 */
export const headers = styleTable({
  sectionTitle: {
    container: {
      marginHorizontal: 16,
      marginTop: 32,
      marginBottom: 24,
      alignSelf: 'stretch',
      flexDirection: 'row',
      alignItems: 'flex-end',
      justifyContent: 'space-between',
    },
    title: textStyle('h3', { flex: 1, color: textOn('platform.background1') }),
    button: { height: 'auto', marginLeft: 24, marginBottom: 4 },
  },
  headerImage: {
    placeholderOverlay: fill,
  },
  bannerImage: {
    outerContainer: {
      position: 'absolute',
      width: '100%',
      alignSelf: 'flex-start',
      alignItems: 'center',
      paddingTop: 8,
    },
    image: { height: 84, width: 84, borderRadius: 42, marginTop: 8 },
  },
  timezone: {
    container: {
      display: 'flex',
      flexDirection: 'row',
      alignSelf: 'stretch',
      justifyContent: 'space-between',
      padding: 16,
      backgroundColor: 'transparent',
    },
    containerChild: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center' },
    headerText: { marginHorizontal: 8 },
    timeIcon: { height: 13, width: 13 },
  },
  avatarHeader: {
    headerTitle: {
      container: {
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'center',
        position: 'absolute',
        top: 0,
        bottom: 0,
        left: 52,
        right: 52,
      },
      avatar: {
        justifyContent: 'center',
        alignItems: 'center',
        borderRadius: 12,
        marginRight: 12,
        overflow: 'hidden',
        position: 'relative',
      },
      photo: { alignSelf: 'center', height: 24, width: 24, position: 'absolute', flex: 1 },
      avatarBackground: { backgroundColor: color('secondary') },
      monogram: textStyle('caption2', { color: textOn('primary') }),
      titleText: textStyle('h4', { flex: 1, color: textOn(headerBackground) }),
    },
    headerRight: { height: 24, width: 24, tintColor: textOn(headerBackground) },
  },
});
