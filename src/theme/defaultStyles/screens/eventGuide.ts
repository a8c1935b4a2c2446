/*
 * Styles the event guide: link cards, alone or in a gallery, and the venue map with its markers,
 * tooltip and filter button. Two local tables, `linkCard` and `markerShadow`, hold what several
 * entries share and are spread into them, so an edit there reaches each user at once. Those
 * entries then add what differs, mainly card width and borders. The spread is shallow: an entry
 * that repeats a key such as `image` would replace the whole nested object, not merge with it.
 */
import { color, textStyle } from '../../styleReferences';
import { fill } from '../sharedEntries';
import { styleTable } from '../styleTable';

/**
 * Shared parts of the horizontal link card; each user adds its own `shadow` with the card's size.
 * The play icon is centered on the image by arithmetic: 24 + 40 + 24 = 88, so a new image or icon
 * size needs new offsets. Its radius of 40 is more than half its size, which makes it a circle. In
 * `text1` the specific top and bottom margins win over `marginVertical`.
 */
const linkCard = styleTable({
  container: { paddingVertical: 10, paddingRight: 12, elevation: 2 },
  image: { height: 88, width: 88 },
  dimmerOverlay: { width: 88 },
  playIcon: {
    position: 'absolute',
    top: 24,
    left: 24,
    height: 40,
    width: 40,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color('platform.onLight', { opacity: 70 }),
    borderRadius: 40,
  },
  text1: { marginVertical: 0, marginTop: -4, marginBottom: 6 },
  text2: { marginBottom: 0, marginTop: 3, color: color('platform.onLight', { opacity: 70 }) },
  iconStyle: { marginTop: 4, tintColor: color('platform.onLight', { opacity: 70 }) },
});

/**
 * Shared by both marker states and the filter button. It sets no border, so each of them states
 * its own width.
 */
const markerShadow = styleTable({
  shadowColor: 'black',
  shadowOffset: { width: 0, height: 1 },
  shadowOpacity: 0.25,
});

/**
 * Both marker states have a border of 1, transparent until zoomed, so a marker doesn't change size
 * when its border appears. The tooltip's tail is a box of zero size whose borders form a triangle:
 * the one colored border lies opposite the tip. For `up`, the bottom border of 6 and the sides of
 * 5 give a tip 10 wide and 6 high. `right` and `left` first color all borders and then clear
 * three, so `borderColor` has to be overridden side by side. Gallery cards are 240 wide in both
 * `item` and `shadow`, which must match.
 */
export const eventGuide = styleTable({
  loading: {
    ...fill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color('platform.background1'),
  },
  container: { flex: 1, backgroundColor: color('platform.background1') },
  sectionContainer: { backgroundColor: color('platform.background2') },
  sectionContainerGrayBackground: { backgroundColor: color('platform.background2') },
  cardList: { marginHorizontal: 16, marginBottom: 24 },
  // Container of the sessions that are running now.
  containerStyle: {},
  streamingNowStyle: { marginTop: 12 },
  photoCardList: { backgroundColor: color('platform.background2') },
  singleLink: {
    photoCardView: { paddingHorizontal: 16 },
    photoCardContainer: { backgroundColor: color('platform.background2') },
    photoCard: {
      horizontal: {
        ...linkCard,
        shadow: { height: 88, width: 343 },
      },
    },
    largePhotoCard1: {
      subtitle: textStyle('caption2', { color: color('platform.onLight', { opacity: 70 }) }),
      icon: { tintColor: color('platform.onLight', { opacity: 70 }) },
    },
  },
  linkGallery: {
    photoCardList: {
      container: { overflow: 'visible' },
      list: {
        vertical: { height: 168 },
        horizontal: { height: 100 },
      },
      item: {
        vertical: { width: 152, height: 168 },
        horizontal: { width: 240, height: 88 },
        photoCard: {
          horizontal: {
            ...linkCard,
            shadow: { height: 88, width: 240 },
          },
        },
      },
      separator: { width: 16 },
      content: { paddingHorizontal: 16 },
      indicators: { alignSelf: 'center', marginTop: 24, marginBottom: 0 },
    },
    photoCard: {
      horizontal: {
        shadow: { height: 96 },
      },
    },
    sectionContainer: { paddingBottom: 8 },
  },
  venueMap: {
    container: { zIndex: 1, paddingBottom: 24, backgroundColor: color('platform.background2') },
    card: { marginHorizontal: 16, maxWidth: 534 },
    topContainer: { height: 20 },
  },
  interactiveVenueMap: {
    spinner: { flex: 1, alignItems: 'center', justifyContent: 'center', top: 0 },
    markerContainer: { position: 'absolute' },
    markerStyle: {
      ...markerShadow,
      borderWidth: 1,
      borderColor: 'transparent',
    },
    markerZoomStyle: {
      ...markerShadow,
      borderWidth: 1,
      borderColor: color('platform.surface1'),
    },
    container: {
      flex: 1,
      position: 'relative',
      width: '100%',
      backgroundColor: color('platform.background2'),
    },
    errorContainer: { flex: 1, alignItems: 'center', justifyContent: 'center', width: '100%' },
    // Invisible copy of the content, whose size is measured.
    dynamicContent: { position: 'absolute', opacity: 0, top: -1000 },
    markerTooltip: {
      container: { position: 'absolute' },
      tooltipContainer: {
        backgroundColor: color('platform.surface2', { opacity: 100 }),
        width: '100%',
        maxWidth: 162,
      },
      tooltipText: { marginVertical: 8, marginHorizontal: 8 },
      tail: {
        container: {
          position: 'absolute',
          width: 0,
          height: 0,
          backgroundColor: 'transparent',
          borderStyle: 'solid',
          zIndex: 100,
          borderColor: 'transparent',
        },
        up: {
          borderTopWidth: 0,
          borderRightWidth: 5,
          borderBottomWidth: 6,
          borderLeftWidth: 5,
          borderBottomColor: color('platform.surface2', { opacity: 100 }),
        },
        down: {
          borderTopWidth: 6,
          borderRightWidth: 5,
          borderBottomWidth: 0,
          borderLeftWidth: 5,
          borderTopColor: color('platform.surface2', { opacity: 100 }),
        },
        right: {
          borderTopWidth: 5,
          borderRightWidth: 0,
          borderBottomWidth: 5,
          borderLeftWidth: 6,
          borderColor: color('platform.surface2', { opacity: 100 }),
          borderTopColor: 'transparent',
          borderBottomColor: 'transparent',
          borderRightColor: 'transparent',
        },
        left: {
          borderTopWidth: 5,
          borderRightWidth: 6,
          borderBottomWidth: 5,
          borderLeftWidth: 0,
          borderColor: color('platform.surface2', { opacity: 100 }),
          borderTopColor: 'transparent',
          borderBottomColor: 'transparent',
          borderLeftColor: 'transparent',
        },
      },
    },
    filterStyle: {
      ...markerShadow,
      borderWidth: 0,
      position: 'absolute',
      top: 4,
      right: 4,
      zIndex: 10,
    },
    markerTooltipStyle: { position: 'relative' },
    image: { flex: 1 },
    sessionsStyle: { flex: 1 },
    imageZoomWrapper: { flex: 1, alignItems: 'center', justifyContent: 'center' },
    imageZoomStyle: { alignItems: 'center', justifyContent: 'center', overflow: 'visible' },
  },
});
