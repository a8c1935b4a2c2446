import { StyleSheet, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { TextButton } from '../buttons/TextButton';
import { PaginatedListSpinner } from './PaginatedListSpinner';

/** A list reports its end only once, so a page that failed needs a button. */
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
