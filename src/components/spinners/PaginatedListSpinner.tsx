import { StyleSheet, View } from 'react-native';
import { SmallSpinner } from './SmallSpinner';

/** The end of a list whose next page is on its way. */
export function PaginatedListSpinner() {
  return (
    <View style={styles.row}>
      <SmallSpinner />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center', paddingVertical: 16 },
});
