/*
 * Describes the look of the game sections: joining, first place, about, leaders and achievements.
 * The table is plain data. styleTable checks property names and values at compile time and returns
 * the same object, so the references built by color, textOn and textStyle remain in it until they
 * are resolved to values. In joinGame, the close button and base text take their color from the
 * section's own container through a path to that slot, while the other sections name platform
 * colors directly.
 */
import { color, textOn, textStyle } from '../../styleReferences';
import { styleTable } from '../styleTable';

/**
 * Path from the root of the default styles to the container color of joinGame below. It is an
 * ordinary string that repeats the nesting of the tables, so renaming or moving joinGame,
 * container or the games key in screens means changing it here too.
 */
const joinGameBackground = 'defaultStyles.screens.games.joinGame.container.backgroundColor';

/**
 * Properties given to textStyle win over those of the named typography style, so joinGame.title is
 * an h3 with its own paddings. Two opacity scales meet here: the style property runs from 0 to 1
 * (arrowIcon has 0.1), while the option of color and textOn takes whole numbers such as 70. A
 * specific padding beats the general one, which gives attendeeAchievements.headerContainer 24 at
 * the top and 16 on the other sides. The automatic margins of firstPlace.badge share the free
 * height above and below it. The close buttons are positioned absolutely and need their high
 * zIndex to stay above the content they overlap.
 */
export const games = styleTable({
  joinGame: {
    container: {
      paddingHorizontal: 16,
      paddingBottom: 24,
      backgroundColor: color('platform.background1'),
      height: '100%',
    },
    description: { width: '100%', height: '100%' },
    closeButton: {
      position: 'absolute',
      top: 32,
      right: 0,
      tintColor: textOn(joinGameBackground),
      zIndex: 1000,
    },
    image: { minHeight: 64 },
    baseText: { textAlign: 'center', color: textOn(joinGameBackground) },
    pointsText: { textAlign: 'center', fontSize: 20, paddingBottom: 32 },
    title: textStyle('h3', { paddingBottom: 20, paddingTop: 40 }),
    body: textStyle('body2', {
      alignSelf: 'center',
      paddingBottom: 16,
      maxWidth: 275,
      color: color('platform.onLight', { opacity: 70 }),
    }),
    containedButton: { width: '100%', marginVertical: 32 },
    pointsPreview: { paddingTop: 16, paddingBottom: 84 },
    visibilityNotice: { paddingTop: 72, paddingBottom: 40 },
    profilePlaceholder: { height: 72, width: 72 },
    arrowIcon: { alignSelf: 'center', opacity: 0.1, paddingLeft: 36, paddingRight: 36 },
    visibilityNoticeText: textStyle('body2', {
      paddingLeft: 48,
      paddingRight: 48,
      paddingTop: 28,
      paddingBottom: 24,
      color: color('platform.surface2', { opacity: 70 }),
      textAlign: 'center',
    }),
    centered: { alignItems: 'center' },
    profileImagesWrapper: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  },
  firstPlace: {
    container: {
      flex: 1,
      alignItems: 'center',
      paddingHorizontal: 16,
      paddingTop: 32,
      paddingBottom: 24,
      backgroundColor: color('platform.background1'),
    },
    closeButton: { position: 'absolute', top: 32, right: 0, zIndex: 9999 },
    badge: { marginBottom: 'auto', marginTop: 'auto' },
    image: { alignSelf: 'center' },
  },
  about: {
    container: { flex: 1, backgroundColor: color('platform.background1'), marginTop: 24, paddingBottom: 24 },
    text: textStyle('body1', { textAlign: 'left', paddingBottom: 24, paddingHorizontal: 16 }),
    navButtons: { paddingBottom: 20 },
    closeButton: {
      position: 'absolute',
      top: 8,
      right: 0,
      zIndex: 9999,
      textColor: color('platform.onLight'),
    },
    backButton: { position: 'absolute', top: 8, left: 0, zIndex: 9999 },
    headerContainer: { marginTop: 48, paddingHorizontal: 16, paddingBottom: 20 },
    textTitle: textStyle('h3', { textAlign: 'center', paddingTop: 20 }),
  },
  leaders: {
    container: { flex: 1, backgroundColor: color('platform.background1') },
    searchInputClosed: { flex: 0, marginLeft: 0, marginRight: 64, marginBottom: 12 },
    searchInputOpen: { flex: 0, marginLeft: 12, marginRight: 16, marginBottom: 12 },
  },
  achievementDetail: {
    headerContainer: { marginTop: 24, paddingHorizontal: 24 },
    title: textStyle('h2', { paddingBottom: 8 }),
    points: textStyle('h4', { paddingBottom: 16, color: color('platform.gameStats') }),
    description: textStyle('body1', { paddingBottom: 24, color: color('platform.onLight', { opacity: 70 }) }),
  },
  achievements: {
    container: { flex: 1, width: '100%', backgroundColor: color('platform.background1') },
  },
  attendeeAchievements: {
    headerContainer: {
      flexDirection: 'row',
      padding: 16,
      paddingTop: 24,
      backgroundColor: color('platform.background1'),
    },
    profilePhoto: { width: 52, height: 52 },
    title: { fontSize: 20, color: color('platform.onLight'), paddingBottom: 8 },
    dataContainer: {
      flexDirection: 'row',
      padding: 8,
      marginBottom: 8,
      borderTopColor: color('platform.onLight', { opacity: 15 }),
      borderColor: color('platform.onLight', { opacity: 15 }),
      borderTopWidth: 1,
      borderBottomWidth: 1,
    },
    dataWrapper: { alignItems: 'center', paddingRight: 60 },
    dataValue: textStyle('body1', { textAlign: 'center', marginBottom: 2 }),
    dataDescription: textStyle('caption1', {
      textAlign: 'center',
      fontWeight: '400',
      color: textOn('platform.background1', { opacity: 70 }),
    }),
    info: { flex: 1 },
  },
});
