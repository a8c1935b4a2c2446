/*
 * Describes a padded wrapper around a centred, rounded card, together with the text and two
 * buttons shown on that card. Surface colours are palette references, while the body text has a
 * fixed hex colour that does not follow the palette.
 */
import { color, textOn, textStyle } from '../styleReferences';
import { cardShadow } from './sharedEntries';
import { styleTable } from './styleTable';

/**
 * cardShadow is spread last in container, so a key it shares with the entries above it would take
 * its value from cardShadow.
 */
export const banners = styleTable({
  pushNotificationsBanner: {
    wrapperView: { padding: 15, paddingBottom: 20, backgroundColor: color('platform.background2') },
    container: {
      position: 'relative',
      flexDirection: 'column',
      justifyContent: 'center',
      alignItems: 'center',
      borderRadius: 8,
      paddingTop: 24,
      paddingBottom: 24,
      backgroundColor: color('platform.surface1'),
      ...cardShadow,
    },
    headerText: textStyle('h5', { color: textOn('platform.surface1'), fontSize: 20, paddingBottom: 15 }),
    bodyText: {
      fontSize: 16,
      paddingHorizontal: 25,
      letterSpacing: 0.5,
      textAlign: 'center',
      lineHeight: 22,
      color: '#464A50',
    },
    primaryButton: { marginTop: 32, borderWidth: 2, height: 40 },
    secondaryButton: { paddingTop: 25 },
  },
});
