/*
 * Styles the filter bar and the filter screens, including the checkbox variant with its own header
 * and action row. The bar is transparent itself and shows its container's background.
 */
import { color, textOn, textStyle } from '../../styleReferences';
import { styleTable } from '../styleTable';

/**
 * With its margins the bar takes at most 12 + 42 + 12 = 66. The checkbox header's close button is
 * positioned absolutely, so it doesn't push the centered title aside.
 */
export const filters = styleTable({
  filterBarContainer: { backgroundColor: color('platform.background1') },
  filterBar: {
    listStyle: { marginTop: 12, marginBottom: 12, maxHeight: 42, backgroundColor: 'transparent' },
    contentStyle: { alignItems: 'center' },
  },
  checkboxFilter: {
    headerContainer: { width: '100%', marginTop: 24, paddingTop: 24, minHeight: 86 },
    header: textStyle('h4', { textAlign: 'center' }),
    closeButtonContainer: { position: 'absolute', right: 12, top: 12 },
    actionButtonsContainer: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      width: '100%',
      minHeight: 72,
      paddingRight: 16,
    },
    viewResultsButton: { flex: 0.1, paddingHorizontal: 24, paddingTop: 16, paddingBottom: 36, minHeight: 88 },
  },
  filterSeparator: {
    borderBottomWidth: 1,
    borderBottomColor: textOn('platform.background1', { opacity: 10 }),
  },
  container: { flex: 1, paddingHorizontal: 16 },
  close: { alignSelf: 'flex-end', paddingTop: 24 },
  header: textStyle('h3', { paddingTop: 24, paddingBottom: 64, textAlign: 'center' }),
  buttonContainer: { marginTop: 16, marginBottom: 32 },
  clearButtonContainer: { alignItems: 'flex-end', width: '100%', paddingBottom: 24, paddingRight: 16 },
});
