import { color, textOn, textStyle } from '../styleReferences';
import { styleTable } from './styleTable';

export const messaging = styleTable({
  recipientPreview: {
    container: { flex: 1, padding: 16, alignItems: 'center', backgroundColor: color('platform.background1') },
    avatar: {
      justifyContent: 'center',
      alignItems: 'center',
      height: 48,
      width: 48,
      borderRadius: 24,
      overflow: 'hidden',
      position: 'relative',
    },
    avatarBackground: { backgroundColor: color('secondary') },
    monogram: textStyle('h5', { color: textOn('primary') }),
    photo: { alignSelf: 'center', height: 48, width: 48, position: 'absolute', flex: 1 },
    nameText: textStyle('h4', { textAlign: 'center', marginTop: 4, color: color('platform.surface2') }),
    companyText: textStyle('body2', {
      textAlign: 'center',
      marginTop: 4,
      color: color('platform.surface2', { opacity: 70 }),
    }),
    helpText: textStyle('caption1', {
      textAlign: 'center',
      marginTop: 16,
      color: color('platform.onLight', { opacity: 70 }),
    }),
  },
  messageScreen: {
    header: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      height: 60,
      backgroundColor: color('primary'),
    },
    container: { flex: 1, backgroundColor: color('platform.background1') },
    search: { minHeight: 44 },
  },
  searchScreen: {
    container: { flex: 1, width: '100%', backgroundColor: color('platform.background1') },
    zeroState: {
      position: 'absolute',
      top: 44,
      left: 0,
      width: '100%',
      height: '100%',
      backgroundColor: color('platform.background1'),
    },
  },
  searchInput: {
    container: {
      flexDirection: 'row',
      alignItems: 'center',
      width: '100%',
      height: 44,
      backgroundColor: color('platform.background1'),
      borderBottomWidth: 1,
      borderBottomColor: color('platform.surface2', { opacity: 10 }),
    },
    label: textStyle('body2', {
      minWidth: 22,
      height: 'auto',
      marginLeft: 16,
      color: textOn('platform.background2', { opacity: 70 }),
    }),
    textInputContainer: { flex: 1, flexDirection: 'row' },
    textInput: textStyle('body2', {
      flex: 1,
      height: 'auto',
      paddingVertical: -10,
      marginRight: 16,
      paddingHorizontal: 8,
      lineHeight: null,
      color: textOn('platform.background2'),
    }),
    textInputTag: {
      flex: null,
      width: null,
      borderRadius: 22,
      paddingVertical: -10,
      marginVertical: 10,
      marginLeft: 10,
      backgroundColor: color('platform.onLight', { opacity: 10 }),
      color: color('platform.surface2'),
    },
  },
  channelList: {
    createMessageFAB: {
      position: 'absolute',
      bottom: 16,
      right: 16,
      flexDirection: 'row',
      justifyContent: 'center',
      zIndex: 2000,
    },
  },
  attendeeDetail: {
    createMessageFAB: {
      position: 'absolute',
      bottom: 24,
      right: 24,
      flexDirection: 'row',
      justifyContent: 'center',
      zIndex: 2000,
    },
  },
  messageList: {
    flex: 1,
    backgroundColor: color('platform.background1'),
    ListFooterComponentStyle: { flex: 1, justifyContent: 'flex-end' },
  },
  messageAction: {
    icon: { color: color('platform.onLight') },
    title: { fontWeight: 'bold' },
  },
  messageAvatar: {
    avatar: {
      justifyContent: 'center',
      alignItems: 'center',
      overflow: 'hidden',
      position: 'relative',
      marginRight: 10,
    },
    avatarBackground: { backgroundColor: color('secondary') },
    monogram: textStyle('caption1', { color: textOn('primary') }),
    photo: { alignSelf: 'center', height: 24, width: 24, position: 'absolute', flex: 1 },
    hiddenAvatar: { width: 32, height: 32, marginRight: 10 },
  },
  messageText: textStyle('body1', { marginVertical: 8, color: color('platform.surface2') }),
});
