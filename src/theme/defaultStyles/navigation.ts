import { color, textOn, textStyle } from '../styleReferences';
import { headerBackground } from './slots';
import { styleTable } from './styleTable';

const primaryBar = 'defaultStyles.navigation.bottom.primaryAsBackground.bar.backgroundColor';
const contrastBar = 'defaultStyles.navigation.bottom.primaryAsIcons.bar.backgroundColor';
const photoPlace = 'defaultStyles.navigation.header.profileHeaderZeroState.container.backgroundColor';

const picture = styleTable({
  titleImageContainer: {
    top: 0,
    position: 'absolute',
    width: '100%',
    alignSelf: 'flex-start',
    alignItems: 'center',
    justifyContent: 'flex-start',
    elevation: 4,
    shadowColor: '#1A2026',
    shadowOffset: { width: 2, height: 4 },
    shadowOpacity: 0.1,
    shadowRadius: 4,
  },
  titleImage: {
    profile: { height: 128, width: 128, borderRadius: 64, overflow: 'hidden' },
    connection: { borderWidth: 5, borderColor: color('action') },
    custom: { height: 160, width: 232, resizeMode: 'contain', justifyContent: 'flex-start' },
  },
  titleImageEdit: { alignItems: 'center', backgroundColor: 'rgba(0, 0, 0, 0.5)', marginTop: -40, padding: 8 },
});

export const navigation = styleTable({
  header: {
    background: { backgroundColor: color('primary'), borderBottomWidth: null, elevation: null },
    tintColor: textOn(headerBackground),
    closeButtonContainer: { marginRight: 8 },
    disabledTintColor: textOn(headerBackground, { opacity: 30 }),
    container: {
      flexDirection: 'column',
      alignItems: 'stretch',
      width: '100%',
      height: '100%',
      position: 'absolute',
    },
    height: {
      base: { height: 80 },
      simple: {},
      photo: {},
      subtitle: { height: 128 },
      scrolltitle: { height: 48 },
    },
    headerButtonSize: { width: 48, height: 48 },
    titleRowContainer: {
      base: {
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'center',
        height: 48,
        marginTop: 20,
      },
      simple: {},
      photo: {},
      subtitle: {},
      scrolltitle: { marginTop: 0 },
    },
    ...picture,
    profileHeaderZeroState: {
      container: { justifyContent: 'center', alignItems: 'center', backgroundColor: color('secondary') },
      text: textStyle('h6', { color: textOn(photoPlace) }),
      icon: { marginBottom: 8, tintColor: textOn(photoPlace) },
    },
    titleText: textStyle('h3', {
      marginHorizontal: 10,
      textAlign: 'center',
      color: textOn(headerBackground),
      marginTop: 8,
    }),
    eventHasEndedContainer: {
      height: 64,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: textOn(headerBackground, { opacity: 10 }),
    },
    eventHasEndedText: textStyle('body2', { color: textOn(headerBackground) }),
    subtitleContainerStyle: { marginTop: 12, marginHorizontal: 48 },
    subtitle: textStyle('body2', { textAlign: 'center', color: textOn(headerBackground) }),
    scrolltitleText: textStyle('h4', { textAlign: 'center', color: textOn(headerBackground) }),
    left: {
      top: 0,
      left: 0,
      position: 'absolute',
      alignItems: 'center',
      justifyContent: 'flex-start',
      flexDirection: 'row',
    },
    right: {
      top: 0,
      right: 0,
      position: 'absolute',
      alignItems: 'center',
      justifyContent: 'flex-end',
      flexDirection: 'row',
    },
    title: {
      bottom: 0,
      top: 0,
      position: 'absolute',
      alignItems: 'center',
      justifyContent: 'center',
      flexDirection: 'row',
    },
  },
  tabBar: {
    outerContainer: { overflow: 'hidden' },
    innerContainer: { position: 'absolute', left: 0, top: 0, right: 0 },
    bar: { backgroundColor: color(headerBackground) },
    indicator: { height: 4, backgroundColor: textOn('primary', { opacity: 50 }) },
    tab: {
      base: { height: 36, justifyContent: 'flex-end' },
      focus: {},
      active: {},
      inactive: {},
    },
    label: {
      base: textStyle('body1', { height: 36, color: textOn(headerBackground) }),
      active: textStyle('h4'),
    },
    badge: {
      width: 8,
      height: 8,
      borderRadius: 4,
      position: 'absolute',
      right: -10,
      backgroundColor: textOn(headerBackground),
    },
  },
  bottom: {
    mode: 'primaryAsBackground',
    primaryAsBackground: {
      bar: { backgroundColor: color('primary') },
      tab: {
        container: {},
        activeTintColor: textOn(primaryBar),
        inactiveTintColor: textOn(primaryBar, { opacity: 70 }),
        icon: {
          container: { height: 24 },
        },
        label: {
          container: { marginBottom: 12 },
          activeText: textStyle('caption1Active', { textAlign: 'center', color: textOn(primaryBar) }),
          inactiveText: textStyle('caption1', {
            textAlign: 'center',
            color: textOn(primaryBar, { opacity: 70 }),
          }),
        },
      },
    },
    primaryAsIcons: {
      bar: { backgroundColor: textOn('primary') },
      tab: {
        container: {},
        activeTintColor: color('primary'),
        inactiveTintColor: textOn(contrastBar, { opacity: 50 }),
        icon: {
          container: { height: 24, marginTop: 8 },
        },
        label: {
          container: { marginBottom: 12 },
          activeText: textStyle('caption1Active', { textAlign: 'center', color: color('primary') }),
          inactiveText: textStyle('caption1', {
            textAlign: 'center',
            color: textOn(contrastBar, { opacity: 70 }),
          }),
        },
      },
    },
  },
  searchHeader: {
    headerFooterContainer: { flexDirection: 'row', paddingBottom: 20 },
    searchInput: { flex: 1, marginRight: 52 },
    sortButton: { marginTop: 2 },
  },
  animatedHeader: {
    subtitle: textStyle('body2', { textAlign: 'center', color: textOn(headerBackground) }),
    titleText: textStyle('h3', {
      textAlign: 'center',
      marginTop: 8,
      marginHorizontal: 10,
      color: textOn(headerBackground),
    }),
    headerLeft: {
      top: 6,
      left: 0,
      position: 'absolute',
      alignItems: 'center',
      justifyContent: 'flex-start',
      flexDirection: 'row',
    },
    headerRight: {
      top: 6,
      right: 0,
      position: 'absolute',
      alignItems: 'center',
      justifyContent: 'flex-end',
      flexDirection: 'row',
    },
    headerTitle: {
      bottom: 0,
      top: 0,
      position: 'absolute',
      alignItems: 'center',
      justifyContent: 'center',
      flexDirection: 'row',
    },
    headerButtonSize: { width: 48, height: 48 },
    safeAreaView: { position: 'absolute', width: '100%', backgroundColor: color(headerBackground), left: 0 },
    container: {
      flexDirection: 'column',
      alignItems: 'stretch',
      width: '100%',
      position: 'absolute',
      backgroundColor: color(headerBackground),
    },
    titleRowContainer: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      height: 60,
      marginTop: 20,
      zIndex: 2,
    },
    ...picture,
    titleImage: {
      ...picture.titleImage,
      squareProfile: { height: 128, width: 128, borderRadius: 12, overflow: 'hidden' },
    },
    tabBar: {
      container: { backgroundColor: color(headerBackground) },
    },
  },
  eventGuideHeader: {
    curtain: {
      backgroundColor: color(headerBackground),
      borderBottomWidth: null,
      elevation: null,
      position: 'absolute',
      width: '100%',
    },
  },
});
