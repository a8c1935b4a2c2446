/*
 * Declares the look of the inline notice shown in place of empty content: an icon beside a title
 * and subtitle.
 */
import { color, textOn, textStyle } from '../styleReferences';
import { styleTable } from './styleTable';

/**
 * Texts and icon derive their color from `platform.background2`, the container's own background.
 * Whoever changes that background must change the `textOn` arguments too, or the contrast is
 * computed for the wrong color.
 */
export const emptyState = styleTable({
  inline: {
    autoModerate: { backgroundColor: color('platform.surface1') },
    container: {
      width: '100%',
      flexDirection: 'row',
      alignItems: 'center',
      paddingLeft: 24,
      paddingRight: 8,
      paddingVertical: 24,
      backgroundColor: color('platform.background2'),
    },
    icon: {
      style: { width: 35, height: 35 },
      container: { alignItems: 'center', justifyContent: 'center', marginRight: 16 },
      color: textOn('platform.background2', { opacity: 20 }),
    },
    content: {
      container: { flex: 1, paddingRight: 16, justifyContent: 'flex-start' },
      title: {
        container: { justifyContent: 'flex-start', paddingBottom: 4 },
        text: textStyle('body1', { color: textOn('platform.background2') }),
      },
      subtitle: {
        container: { paddingLeft: 0 },
        text: textStyle('body2', { color: textOn('platform.background2', { opacity: 70 }) }),
      },
    },
  },
});
