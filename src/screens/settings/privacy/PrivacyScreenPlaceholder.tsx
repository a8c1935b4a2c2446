/*
 * Draws grey bars in place of the privacy page while it loads, in two blocks with a separator
 * between them.
 */
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { ItemSeparator } from '@/components/contacts/separators';
import { PlaceholderBar } from '@/components/placeholders/PlaceholderBar';
import { ThemeContext } from '@/theme';

export function PrivacyScreenPlaceholder() {
  // The bars take text styles from the theme, so they follow its font sizes and need no heights of
  // their own.
  const { text } = useContext(ThemeContext).theme;
  return (
    <View>
      <View style={styles.block}>
        <PlaceholderBar length="Long" textStyle={text.h4} />
        <PlaceholderBar length="Medium" textStyle={text.caption1} />
      </View>
      <ItemSeparator />
      <View style={styles.block}>
        <PlaceholderBar length="Long" textStyle={text.h4} />
        {[1, 2, 3].map((line) => (
          <PlaceholderBar key={line} textStyle={text.body2} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ block: { paddingVertical: 32, paddingHorizontal: 24, gap: 8 } });
