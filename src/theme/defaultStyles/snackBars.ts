/*
 * Describes the look of toasts shown at the bottom of the screen.
 */
import { color, textOn, textStyle } from '../styleReferences';
import { styleTable } from './styleTable';

/**
 * The left and right offsets of 8 set the width of the toast. contentContainer and the header
 * title have flex 1, so they take the space left by the icon and the button. Texts and icon share
 * textOn for platform.surface2, the color of the container.
 */
export const snackBars = styleTable({
  toast: {
    container: {
      backgroundColor: color('platform.surface2', { opacity: 80 }),
      borderRadius: 8,
      position: 'absolute',
      bottom: 32,
      left: 8,
      right: 8,
      padding: 16,
      flexDirection: 'row',
    },
    contentContainer: { flexDirection: 'column', flex: 1 },
    header: {
      container: { marginLeft: 0, flexDirection: 'row' },
      title: textStyle('h5', { flex: 1, color: textOn('platform.surface2') }),
      button: {
        container: { paddingLeft: 16 },
        contentStyle: { marginHorizontal: 0 },
      },
    },
    body: {
      text: textStyle('body2', { marginTop: 2, color: textOn('platform.surface2') }),
    },
    icon: {
      container: { paddingRight: 16 },
      style: { width: 24, height: 24, color: textOn('platform.surface2') },
    },
  },
});
