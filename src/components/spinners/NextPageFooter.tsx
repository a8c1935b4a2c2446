import { StyleSheet, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { TextButton } from '../buttons/TextButton';
import { PaginatedListSpinner } from './PaginatedListSpinner';

/**
 * Shows at the end of a list while its next page loads. If that fails, it shows a retry button, since a list calls
 * `onEndReached` only once.
 */
export function NextPageFooter({ hasFailed, onRetry }: { hasFailed: boolean; onRetry: () => void }) {
  const { translate } = useLocale();
  if (!hasFailed) return <PaginatedListSpinner />;
  return (
    <View style={styles.row}>
      <TextButton label={translate('Universal-Error-Retry')} onPress={onRetry} />
    </View>
  );
}

const styles = StyleSheet.create({ row: { alignItems: 'center', paddingVertical: 8 } });
