import { useCallback } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { keyValueStorage } from '@/platform/storage/keyValueStorage';
import { DATE_KEY } from '@/services/settings/dateOverride';
import { ToolButton, ToolRow } from '../common/controls';
import { attempt, useAsyncValue } from '../common/useAsyncValue';
import { useStyles } from '../common/useStyles';

export function LocalStorage({ onSetDate }: { onSetDate: (date: undefined) => Promise<void> }) {
  const { styles } = useStyles();
  const { value: keys = [], reload } = useAsyncValue(
    // biome-ignore lint/correctness/useExhaustiveDependencies: a new callback means that the screen was rendered again, and may have stored a key
    useCallback(() => keyValueStorage.getAllKeys(), [onSetDate]),
    'Error retrieving local storage keys.',
  );
  const remove = (key: string) =>
    attempt(`Could not remove ${key}`, async () => {
      await (key === DATE_KEY ? onSetDate(undefined) : keyValueStorage.removeItem(key));
      await reload();
    });
  return (
    <View style={[styles.optionContainer, layout.section]}>
      <Text style={styles.header}>Local Storage</Text>
      <Text style={styles.body}>{keys.length === 0 ? 'Is Empty!' : 'Key(s):'}</Text>
      {keys.map((key) => (
        <View key={key} style={layout.box}>
          <ToolRow>
            <Text style={[styles.plain, layout.key]}>{key}</Text>
            <ToolButton label="Remove" onPress={() => remove(key)} />
          </ToolRow>
        </View>
      ))}
    </View>
  );
}

const layout = StyleSheet.create({
  section: { marginTop: 32 },
  box: { margin: 8, padding: 4, borderWidth: 1, borderRadius: 8 },
  key: { flex: 1, minWidth: 0, marginLeft: 4 },
});
