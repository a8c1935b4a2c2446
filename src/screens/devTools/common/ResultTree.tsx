/*
 * Shows any value as a JSON tree that can be unfolded and scrolled sideways.
 */
import { ScrollView, StyleSheet } from 'react-native';
import JSONTree from 'react-native-json-tree';

const INK = '#f8f8f2';
/**
 * `base00` is also the background of the surrounding scroll view, so tree and ground keep the same
 * colour when it changes.
 */
const COLORS = {
  scheme: 'tools',
  author: '',
  base00: '#272822',
  base01: '#383830',
  base02: '#49483e',
  base03: '#b8b4a0',
  base04: '#b8b4a0',
  base05: INK,
  base06: INK,
  base07: INK,
  base08: '#ff80ab',
  base09: '#fd971f',
  base0A: '#f4bf75',
  base0B: '#a6e22e',
  base0C: '#a1efe4',
  base0D: '#66d9ef',
  base0E: '#ae81ff',
  base0F: '#cc6633',
};

/**
 * The tree gets an object in every case: 5 becomes `{ value: 5 }`, and the array `['a']` becomes
 * `{ 0: 'a' }`. The root is hidden but has to be open for its entries to appear, so level 0
 * expands even without `isExpanded`.
 */
export function ResultTree({ data, isExpanded = false }: { data: unknown; isExpanded?: boolean }) {
  return (
    <ScrollView horizontal tabIndex={0} style={styles.ground} contentContainerStyle={styles.content}>
      <JSONTree
        data={typeof data === 'object' && data ? { ...data } : { value: data }}
        theme={COLORS}
        invertTheme={false}
        hideRoot
        shouldExpandNode={(_path, _data, level) => isExpanded || level === 0}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  ground: { flexGrow: 0, backgroundColor: COLORS.base00, borderRadius: 8 },
  content: { padding: 8 },
});
