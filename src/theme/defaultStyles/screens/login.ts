/*
 * Describes the look of the login flow, from entering an email and a code to consent, custom terms
 * and the language selector. The base section holds the shared page, whose container color is the
 * slot that loginBackground points to. Texts in base, email, code, consent and customTerms take
 * their color from that slot with textOn, so they follow when it changes. The loading section
 * builds on the shared fill entry and adds its own properties.
 */
import { color, textOn, textStyle } from '../../styleReferences';
import { fill } from '../sharedEntries';
import { loginBackground } from '../slots';
import { styleTable } from '../styleTable';

/**
 * base.container.backgroundColor must stay at this path, because loginBackground names it as a
 * string. Empty entries such as code.title add no styles but keep the name in the resolved type,
 * so code that reads it still compiles. Percentages for top, such as 23% in magicLink.content, are
 * measured against the height of the parent. The negative shadowOffset height in
 * customTerms.buttonBar casts the shadow 2 points upwards, onto the content above the bar;
 * elevation is the Android counterpart. In loading.container, fill can be spread because
 * styleTable returns a plain object, and properties listed after it would replace its own. The
 * option and cancel texts of languageSelector use the literal 'black', so they do not change with
 * the theme.
 */
export const login = styleTable({
  base: {
    scrollContainer: { flexGrow: 1 },
    container: { flex: 1, backgroundColor: color('primary') },
    title: textStyle('h1', { textAlign: 'center', color: textOn(loginBackground), marginBottom: 16 }),
    subheader: textStyle('body2', { textAlign: 'center', color: textOn(loginBackground), marginBottom: 40 }),
    footerContainer: { marginHorizontal: 40, marginBottom: 22 },
  },
  email: {
    container: { marginBottom: 24, marginTop: 16 },
    formContainer: { marginHorizontal: 40, marginBottom: 32 },
    helperMessage: { position: 'absolute', right: 0, bottom: 0 },
    label: { position: 'absolute', top: 0, left: 0 },
    ccpaLink: { marginBottom: 16 },
    ccpaLinkForLogin: { marginBottom: 22 },
    submitButton: { width: '100%', marginBottom: 16 },
    privacy: textStyle('caption1', { textAlign: 'center', color: textOn(loginBackground) }),
    title: {},
    footerContainer: {},
  },
  code: {
    container: {},
    formContainer: { alignItems: 'center', marginHorizontal: 40 },
    tooltipButton: textStyle('h6', { textAlign: 'center', color: textOn(loginBackground) }),
    tooltipContainer: { alignItems: 'center', bottom: 8, width: '100%' },
    title: {},
    footerContainer: {},
  },
  success: {
    icon: { alignSelf: 'center', height: 110, width: 110, marginTop: 20 },
  },
  error: {
    title: { marginBottom: 16, marginHorizontal: 50 },
    subheader: { marginBottom: 64, marginHorizontal: 50 },
    button: { alignSelf: 'center', paddingHorizontal: 6 },
  },
  magicLink: {
    content: { alignItems: 'center', top: '23%' },
    background: { width: '100%', height: '100%' },
    closeButton: {
      minWidth: 0,
      height: 14,
      width: 14,
      marginTop: 48,
      marginRight: 24,
      right: 0,
      position: 'absolute',
    },
  },
  magicLinkLoading: {
    content: { alignItems: 'center', top: '27%' },
    title: textStyle('h2', { textAlign: 'center', marginBottom: 32, minHeight: 34, paddingHorizontal: 48 }),
    body: textStyle('body2', { marginTop: 48 }),
  },
  consent: {
    container: {},
    title: { textAlign: 'center', paddingHorizontal: 20, marginTop: 10 },
    radioButtons: {
      container: { marginTop: 24, marginBottom: 24 },
      separator: { marginTop: 16 },
    },
    text: textStyle('body1', { textAlign: 'center', color: textOn(loginBackground) }),
    editMessageText: textStyle('body2', { marginBottom: 32, color: textOn(loginBackground) }),
    formContainer: { marginHorizontal: 40 },
    submitButton: { alignSelf: 'center', minWidth: 160, marginBottom: 16 },
    footerContainer: {},
  },
  customTerms: {
    container: { flex: 1, backgroundColor: color('primary') },
    scrollViewContent: { paddingVertical: 48, paddingHorizontal: 24 },
    buttonBar: {
      justifyContent: 'center',
      height: 96,
      paddingHorizontal: 40,
      shadowColor: color('platform.surface2'),
      shadowOffset: { width: 0, height: -2 },
      shadowOpacity: 0.1,
      shadowRadius: 4,
      elevation: 1,
      backgroundColor: color('platform.background2'),
    },
    text: textStyle('body1', { color: textOn(loginBackground) }),
    titleText: textStyle('h2', { textAlign: 'center', color: textOn(loginBackground), marginBottom: 22 }),
    scrollView: { flex: 1 },
    buttonContainer: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  },
  loading: {
    container: { ...fill, alignItems: 'center', backgroundColor: color('platform.onLight', { opacity: 15 }) },
    spinner: { top: '35%' },
  },
  languageSelector: {
    selectStyle: { borderWidth: 0 },
    optionStyle: { padding: 10, borderBottomWidth: 0 },
    optionTextStyle: { fontSize: 20, color: 'black' },
    cancelTextStyle: { fontSize: 20, color: 'black' },
    overlayStyle: { borderBottomWidth: 0 },
    optionContainerStyle: { backgroundColor: color('platform.background1'), maxHeight: '40%' },
    cancelStyle: { backgroundColor: color('platform.background1') },
    marginBetweenLinks: { height: 14 },
    selectedItemTextStyle: { fontWeight: 'bold' },
  },
});
