/*
 * Declares the look of the screens on which a user finds an event: the search, the list of the
 * user's events, the entry of an event code and the landing page. Most colors are references that
 * follow the theme, but the floating buttons have a fixed blue that no brand changes. Much of the
 * layout is positioned absolutely, so the lists and forms reserve room with fixed paddings and
 * margins.
 */
import { color, textOn, textStyle } from '../styleReferences';
import { fill } from './sharedEntries';
import { styleTable } from './styleTable';

/**
 * The container and color of the floating button stand both under `eventSearch` and under `fab`,
 * so a change to one must be repeated in the other to keep them alike.
 * `brandedMyEventsContentContainerStyle` is split into `ios` and `android`, and the reader has to
 * pick one. The landing page's search field has a radius of 24, half its minimum height of 48, for
 * round ends. The help title's margin is a share of its parent: on a screen 400 wide the container
 * is 400 - 48 = 352, and 13% on both sides leaves about 260 for the text.
 */
export const eventDiscoveryScreens = styleTable({
  eventSearch: {
    container: { flex: 1, backgroundColor: color('platform.background2') },
    landingPageBackground: fill,
    content: { paddingHorizontal: 4 },
    searchList: { flex: 1 },
    myEventsList: { flex: 1 },
    fabContainer: { position: 'absolute', bottom: 32, right: 16, zIndex: 1, elevation: 1 },
    fab: { backgroundColor: '#006AE1' },
  },
  eventCode: {
    backgroundImage: { flex: 1, position: 'absolute' },
    backIcon: { position: 'absolute', top: 48, height: 14, width: 14, zIndex: 100 },
    base: {
      fullScreen: { height: '100%', width: '100%' },
      container: { flex: 1, backgroundColor: '#00000000' },
      scrollContainer: { justifyContent: 'flex-end' },
      bodyContainer: { marginTop: 144 },
      title: textStyle('h3', { marginHorizontal: 64, textAlign: 'center', fontWeight: 'bold' }),
      footer: textStyle('body2', { marginHorizontal: 64, textAlign: 'center', marginTop: 22 }),
      footerNoButton: { marginHorizontal: 64, marginTop: 96 },
    },
    code: {
      formContainer: { marginTop: 40, marginHorizontal: 44 },
      inputContainer: { marginHorizontal: 20, marginBottom: 24 },
      codeInput: { textAlign: 'center' },
      buttonContainer: { marginTop: 26, flexDirection: 'row', justifyContent: 'center' },
      submitButton: { flexShrink: 1 },
    },
  },
  myEventsHeader: {
    title: textStyle('input', {
      maxWidth: 250,
      alignSelf: 'center',
      textAlign: 'center',
      marginBottom: 24,
      color: textOn('platform.background2', { opacity: 70 }),
    }),
  },
  searchPrompt: {
    container: { flex: 1, marginTop: 160 },
  },
  eventSearchEmptyState: {
    container: { flex: 1, marginTop: 128 },
  },
  searchInput: {
    container: { marginTop: 22, marginHorizontal: 16, alignItems: 'center', flexDirection: 'row' },
    containerLandingPage: { borderRadius: 24, borderWidth: 0, minHeight: 48, paddingHorizontal: 24 },
    icon: { minWidth: 20, width: 20, height: 20, marginRight: 12 },
    input: textStyle('input', { flex: 1 }),
    clearInputIcon: { marginLeft: 24, marginRight: 0 },
  },
  list: {
    searchListContentContainerStyle: { paddingTop: 107 },
    myEventsContentContainerStyle: { paddingTop: 162 },
    brandedMyEventsContentContainerStyle: {
      ios: { paddingTop: 92 },
      android: { paddingTop: 132 },
    },
    sectionHeader: textStyle('caption1', {
      marginTop: 24,
      marginBottom: 8,
      marginHorizontal: 12,
      color: textOn('platform.background1', { opacity: 70 }),
    }),
    firstSectionHeader: { marginTop: 40 },
    footer: { height: 120 },
  },
  landingPageHelpText: {
    container: { position: 'absolute', bottom: 50, left: 24, right: 24 },
    title: textStyle('body1', {
      textAlign: 'center',
      paddingBottom: 16,
      marginHorizontal: '13%',
      color: color('platform.onDark'),
    }),
    body: textStyle('body2', { color: color('platform.onDark', { opacity: 70 }), textAlign: 'center' }),
  },
  fab: {
    container: { position: 'absolute', bottom: 32, right: 16, zIndex: 1, elevation: 1 },
    button: { backgroundColor: '#006AE1' },
  },
  landingPageDevToolsButton: {
    container: { position: 'absolute', bottom: 0, left: 0 },
    button: { height: 60, width: 60 },
  },
});
