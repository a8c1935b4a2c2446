/*
 * Assigns theme colors to the layers of a sticker, which are tinted images.
 */
import { color } from '../styleReferences';
import { fill } from './sharedEntries';
import { styleTable } from './styleTable';

/**
 * Each Saturate entry refers to the same color as its plain counterpart, so both follow the theme.
 * whiteBackground is a literal and stays white.
 */
export const stickers = styleTable({
  default: {
    container: { flex: 1 },
    floatingLayer: fill,
    whiteBackground: { tintColor: 'white' },
    background: { tintColor: color('secondary') },
    backgroundSaturate: { tintColor: color('secondary', { saturate: -100 }) },
    accent: { tintColor: color('platform.onDark') },
    accentSaturate: { tintColor: color('platform.onDark', { saturate: -100 }) },
    foreground: { tintColor: color('primary') },
    foregroundSaturate: { tintColor: color('primary', { saturate: -100 }) },
  },
});
