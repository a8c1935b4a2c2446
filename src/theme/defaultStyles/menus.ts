import { deviceInfo } from '@/platform/device/deviceInfo';
import { byPlatform, color, iconOn, textOn, textStyle } from '../styleReferences';
import { countBadge } from './sharedEntries';
import { styleTable } from './styleTable';

const textWidth = deviceInfo.isTablet ? '90%' : 287;

const stickyStrip = styleTable({
  shadowColor: color('platform.surface2'),
  shadowOffset: { width: 0, height: 2 },
  shadowOpacity: 0.2,
  shadowRadius: 4,
  elevation: 2,
  zIndex: 2,
});

const stripBorder = styleTable({
  base: { height: 1 },
  scroll: { height: 1, backgroundColor: textOn('platform.surface1', { opacity: 10 }), marginHorizontal: 16 },
});

export const menus = styleTable({
  radioButtonGroup: {
    container: {
      row: { flexDirection: 'row' },
    },
    separator: {
      column: { height: 4 },
      row: { width: 18 },
    },
  },
  socialMediaButtonGroup: {
    container: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', marginHorizontal: 12 },
    item: { margin: 4 },
  },
  anchorList: {
    container: { width: '100%', backgroundColor: color('platform.background1') },
    indicator: {
      position: 'absolute',
      height: '100%',
      borderRadius: 8,
      backgroundColor: color('primary', { opacity: 10 }),
    },
    fixedContainer: {
      position: 'relative',
      justifyContent: 'space-evenly',
      flexDirection: 'row',
      marginHorizontal: 8,
      marginVertical: 12,
    },
    scrollContainer: { position: 'relative', justifyContent: 'flex-start', marginVertical: 12 },
    scrollPadding: { width: 8 },
  },
  anchorScrollView: {
    container: { alignSelf: 'stretch' },
    anchorList: {
      base: { backgroundColor: color('platform.surface1') },
      sticky: stickyStrip,
      scroll: {},
    },
    anchorBorder: stripBorder,
  },
  datePicker: {
    singleDayEvent: {
      container: { justifyContent: 'center', alignItems: 'center', width: '100%' },
      date: textStyle('h5', { paddingHorizontal: 16, paddingVertical: 12 }),
    },
    datePickerList: {
      base: { backgroundColor: color('platform.surface1') },
      sticky: stickyStrip,
    },
    datePickerBorder: stripBorder,
  },
  dropDownMenu: {
    wrapper: { width: '100%', position: 'absolute', top: 0, left: 0 },
    container: {
      flex: 1,
      backgroundColor: color('primary'),
      opacity: 0.98,
      paddingTop: byPlatform({ ios: 70, android: 44, web: 44 }),
      shadowColor: color('platform.onLight'),
      shadowOffset: { width: 0, height: 4 },
      shadowOpacity: 0.5,
      shadowRadius: 7,
      elevation: 7,
    },
    scrim: { width: '100%', backgroundColor: color('platform.surface2'), opacity: 0.5 },
    title: textStyle('h3', { textAlign: 'center', marginBottom: 48, color: textOn('primary') }),
    list: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
    listItem: textStyle('h2', {
      paddingVertical: 16,
      paddingHorizontal: 4,
      textAlign: 'center',
      color: textOn('primary'),
    }),
    checkIcon: { position: 'absolute', right: -32, top: 22 },
    iconColor: iconOn('primary'),
    footer: {
      flexDirection: 'row',
      marginTop: 64,
      marginBottom: 48,
      justifyContent: 'center',
      alignContent: 'center',
    },
  },
  menuList: {
    container: {
      backgroundColor: 'transparent',
      paddingVertical: 16,
      paddingHorizontal: 24,
      flexDirection: 'row',
      alignItems: 'stretch',
      alignContent: 'stretch',
    },
    containerActive: { backgroundColor: color('platform.background2') },
    collapsibleHeaderText: textStyle('h4', { color: textOn('platform.background1'), flex: 1 }),
    collapsibleHeaderIcon: { tintColor: color('platform.onLight', { opacity: 50 }), marginLeft: 16 },
    collapsibleHeaderContainer: {
      flexDirection: 'row',
      justifyContent: 'space-between',
      paddingVertical: 32,
      paddingHorizontal: 16,
    },
    listItem: {
      rowItem: { flexDirection: 'row', alignItems: 'center', width: '100%' },
      iconContainer: { height: 40, paddingRight: 20, flexDirection: 'row', zIndex: 1 },
      rightAlignedIconContainer: { height: 40, flexDirection: 'row', marginLeft: 'auto' },
      icon: {
        height: 28,
        width: 28,
        alignSelf: 'center',
        tintColor: iconOn('platform.background1', { opacity: 70 }),
      },
      endIcon: { tintColor: textOn('platform.surface1', { opacity: 20 }), width: 24, height: 24 },
      endIconWrapper: { position: 'absolute', right: 0 },
      ...countBadge,
      text: textStyle('body1', { color: color('platform.onLight'), maxWidth: textWidth }),
      titleText: textStyle('h4', { color: color('platform.onLight'), maxWidth: textWidth }),
    },
    itemSeparator: { marginLeft: 72 },
  },
});
