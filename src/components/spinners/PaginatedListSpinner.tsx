import { StyleSheet, View } from 'react-native';
import { SmallSpinner } from './SmallSpinner';

/** A spinner at the end of a list whose next page is loading. */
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
