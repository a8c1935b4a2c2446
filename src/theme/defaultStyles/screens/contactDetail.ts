/*
 * Styles the contact detail screen in both its modes: the centered `about` block with its pills
 * and actions, the game data, and the form with its read-only and visibility parts. Most text
 * colors are derived with `textOn` from the background they are drawn on, and secondary text uses
 * the same source at 70 percent, so primary and secondary text change together when the background
 * does. Pills and inputs nest their styles by part, such as `container` and `text`, and those keys
 * are part of the contract with the components that read them.
 */
import { color, textOn, textStyle } from '../../styleReferences';
import { styleTable } from '../styleTable';

/**
 * Path to this table's own `container.backgroundColor`. The read-only message derives its tint,
 * icon and text from it at 5, 50 and 70 percent, so the three stay in step with the container
 * rather than with a platform color. The path is a plain string that spells out where the table
 * sits, so renaming `container` or moving the table means changing it here too.
 */
const background = 'defaultStyles.screens.contactDetail.container.backgroundColor';

/**
 * Where a general and a specific entry meet, React Native takes the specific one whatever their
 * order: `categoryList` gets 10 above and 3 on its other sides. The pills' radius of 25 gives
 * fully round ends as long as a pill is at most 50 high. The game data icon is taken out of the
 * layout, and `right: -40` puts it 40 beyond its parent's right edge, so a parent that clips its
 * overflow would cut it off. The sticker count has a line height of 23 to sit level with the 24
 * high stickers.
 */
export const contactDetail = styleTable({
  container: { flex: 1, backgroundColor: color('platform.background1') },
  about: {
    aboutContainer: { alignItems: 'center', marginTop: 24, marginHorizontal: 24 },
    sponsor: { alignItems: 'center', maxWidth: '100%', paddingHorizontal: 48 },
    categoryList: {
      maxWidth: '100%',
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'center',
      marginTop: 10,
      margin: 3,
      padding: 5,
    },
    categoryBadge: { maxWidth: '100%', paddingHorizontal: 3, padding: 3 },
    name: textStyle('h3', { textAlign: 'center', color: textOn('platform.background1') }),
    callout: {
      container: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', marginBottom: 6 },
      text: textStyle('body2', {
        marginLeft: 8,
        textAlign: 'center',
        color: textOn('platform.background1', { opacity: 70 }),
      }),
      icon: { color: textOn('platform.background1', { opacity: 70 }) },
    },
    navigateAction: {
      container: { height: 'auto' },
      content: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', marginBottom: 6 },
      text: textStyle('h6', { marginLeft: 4, textAlign: 'center', color: color('action') }),
    },
    callToActionButton: {
      container: { alignItems: 'center' },
      component: { marginVertical: 12, borderWidth: 2, height: 40, minWidth: 200 },
    },
    iconButton: { tintColor: color('action') },
    networkingPill: {
      default: {
        container: {
          alignSelf: 'center',
          backgroundColor: color('primary'),
          borderRadius: 25,
          paddingVertical: 4,
          paddingHorizontal: 10,
          marginVertical: 12,
        },
        text: textStyle('body2', { color: color('platform.background1'), textAlign: 'center' }),
      },
    },
    connectionPending: textStyle('body1', {
      color: textOn('platform.background1', { opacity: 70 }),
      marginRight: 32,
    }),
    connectionPill: {
      default: {
        container: {
          alignSelf: 'center',
          backgroundColor: textOn('platform.background1', { opacity: 20 }),
          borderRadius: 25,
          paddingVertical: 4,
          paddingHorizontal: 10,
          marginVertical: 12,
        },
        text: textStyle('body2', { textAlign: 'center' }),
      },
    },
    connectionContainer: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  },
  sectionContainer: { marginTop: 24, marginHorizontal: 8 },
  sectionTitleContainer: { flexDirection: 'row', justifyContent: 'space-between', marginHorizontal: 8 },
  sectionTitle: textStyle('h4', { color: textOn('platform.background1'), paddingBottom: 8 }),
  company: textStyle('body2', {
    textAlign: 'center',
    color: textOn('platform.background1', { opacity: 70 }),
  }),
  gameData: {
    marginLeft: 'auto',
    marginRight: 'auto',
    widgets: {
      flexDirection: 'row',
      justifyContent: 'center',
      marginTop: 16,
      paddingTop: 10,
      paddingBottom: 32,
      borderTopWidth: 1,
      borderColor: color('platform.onLight10Grayscale'),
    },
    column: { alignItems: 'center', minWidth: 37 },
    value: textStyle('body1', { textAlign: 'center', marginBottom: 2 }),
    description: textStyle('caption1', {
      textAlign: 'center',
      fontWeight: '400',
      color: textOn('platform.background1', { opacity: 70 }),
    }),
    icon: {
      position: 'absolute',
      top: 30,
      right: -40,
      tintColor: color('platform.onLight', { opacity: 50 }),
    },
    stickers: { alignItems: 'center', marginLeft: 30, marginRight: 30 },
    topStickers: { flexDirection: 'row', marginBottom: 2 },
    stickerWrapper: { height: 24, width: 24 },
    additionalStickers: textStyle('caption2', { lineHeight: 23, paddingHorizontal: 2 }),
    stickersAndCount: { flexDirection: 'row', alignItems: 'center' },
    topStickerContainer: { alignItems: 'center' },
  },
  description: textStyle('body1', { color: textOn('platform.background1') }),
  form: {
    container: { paddingHorizontal: 24, paddingVertical: 32 },
    containerReadOnly: { backgroundColor: color('platform.background2') },
    readOnlyMessage: {
      container: {
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'center',
        paddingVertical: 20,
        marginTop: 24,
        backgroundColor: textOn(background, { opacity: 5 }),
      },
      icon: { marginRight: 12, tintColor: textOn(background, { opacity: 50 }) },
      text: textStyle('body2', { color: textOn(background, { opacity: 70 }) }),
    },
    readOnlySectionTitle: textStyle('h4', {
      color: textOn('platform.disabled', { opacity: 50 }),
      paddingBottom: 8,
    }),
    visibility: {
      container: {
        borderWidth: 1,
        borderRadius: 8,
        paddingHorizontal: 16,
        paddingVertical: 24,
        marginTop: 24,
        marginHorizontal: 8,
        borderColor: color('platform.onLight10Grayscale'),
      },
      control: {
        container: { marginTop: 24 },
      },
    },
    socialMediaContainer: {
      paddingHorizontal: 24,
      paddingVertical: 24,
      marginTop: 32,
      borderTopWidth: 1,
      borderTopColor: color('platform.onLight10Grayscale'),
      borderBottomWidth: 1,
      borderBottomColor: color('platform.onLight10Grayscale'),
    },
    socialMediaUrlInput: {
      container: { flex: 1 },
      input: {
        // A transparent color. `color` can't be used here, since it ignores an opacity of 0.
        backgroundColor: '#1A202600',
      },
      button: { alignSelf: 'center', marginTop: 24 },
    },
    textInput: { paddingTop: 24 },
  },
});
