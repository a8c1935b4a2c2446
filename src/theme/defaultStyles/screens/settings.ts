/*
 * Describes the look of the settings screen and its footer.
 */
import { color, textOn, textStyle } from '../../styleReferences';
import { styleTable } from '../styleTable';

/**
 * Separators are inset by 94 and items by 50, so the line starts 44 points further in. The footer
 * text follows platform.surface1, the color behind settingsContainer.
 */
export const settings = styleTable({
  settingsContainer: { height: '100%', backgroundColor: color('platform.surface1') },
  item: { paddingLeft: 50 },
  itemSeparatorWrapper: { paddingLeft: 94 },
  bottomContainer: { flex: 1, backgroundColor: color('platform.background2') },
  footerItem: textStyle('h6', {
    textAlign: 'center',
    marginRight: 20,
    maxWidth: '100%',
    color: textOn('platform.surface1', { opacity: 70 }),
  }),
  footerItemSeparator: { width: 90 },
  content: { flex: 1 },
  footerItemSeparatorWrapper: { alignItems: 'center' },
});
