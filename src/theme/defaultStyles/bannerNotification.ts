/*
 * Styles for the notification banner: the shared layout comes first, followed by variants for a
 * timer and for a privacy notice. Text entries refer to the theme's text styles and change single
 * properties, so a new font in the theme reaches them without edits here.
 */
import { textStyle } from '../styleReferences';
import { styleTable } from './styleTable';

/**
 * No entry sets a text or background color, so the table leaves both to the code that draws the
 * banner. `onLightDark` isn't a style but holds a number for computing the tint. The timer has a
 * fixed height of 76, while the other containers have a minimum of 64 and can grow with longer
 * text.
 */
export const bannerNotification = styleTable({
  container: { width: '100%', alignItems: 'center', flexDirection: 'row', minHeight: 64 },
  textContainer: { flexDirection: 'row', flexGrow: 1, justifyContent: 'center' },
  text: textStyle('body2', { textAlign: 'center' }),
  additionalText: textStyle('h6'),
  button: { paddingRight: 8, paddingLeft: 16 },
  buttonText: textStyle('h6'),
  timer: {
    viewContainer: {
      flexDirection: 'column',
      width: '100%',
      padding: 2,
      justifyContent: 'center',
      alignItems: 'center',
      height: 76,
    },
    timerContainer: { alignItems: 'center', justifyContent: 'center' },
    timerHeader: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch' },
    timerContentContainer: { flexDirection: 'row' },
    timerValueContainer: { flexDirection: 'column', justifyContent: 'center' },
    timerValue: textStyle('h3', {
      justifyContent: 'center',
      minHeight: 34,
      minWidth: 56,
      paddingTop: 8,
      paddingBottom: 4,
      textAlign: 'center',
    }),
    timerText: textStyle('caption2', { textAlign: 'center', justifyContent: 'center', paddingHorizontal: 4 }),
    timerTextHairLine: { flex: 1, height: 1, alignContent: 'center', paddingHorizontal: 4 },
    timerEndText: textStyle('body2', { textAlign: 'center', justifyContent: 'center', paddingHorizontal: 4 }),
    // Opacity in percent with which the banner's text color tints its background.
    onLightDark: { opacity: 10 },
  },
  privacy: {
    viewContainer: {
      width: '100%',
      padding: 16,
      justifyContent: 'center',
      alignItems: 'center',
      minHeight: 64,
    },
    privacyContainer: { alignItems: 'center', justifyContent: 'center' },
    privacyTextContainer: { paddingBottom: 0, marginBottom: 8 },
    onLightDark: { opacity: 10 },
  },
});
