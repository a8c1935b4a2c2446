/*
 * Draws a skeleton of a session's page from empty blocks shaped by the theme's placeholder styles,
 * and hides it from screen readers.
 */
import { ScrollView, View, type ViewStyle } from 'react-native';
import { useStylesContext } from '@/theme';

export function SessionDetailPlaceholder() {
  const { detailScreens, placeholders } = useStylesContext().styles;
  const styles = placeholders.components.sessionDetail;
  // Called as a function, not used as a component: a component type created during each render
  // would make React remount the blocks.
  const block = (shape: ViewStyle) => <View style={[styles.background, shape]} />;
  return (
    <ScrollView aria-hidden style={detailScreens.sessionDetail.screen}>
      {block(styles.sessionName)}
      {block(styles.sessionSubTitle)}
      {block(styles.sessionSubTitle)}
      {block(styles.sessionSubTitle)}
      {block(styles.sessionDescription)}
      {block(styles.speakerSectionName)}
      <View style={styles.speakerList}>
        {block(styles.speaker)}
        {block(styles.speaker)}
      </View>
    </ScrollView>
  );
}
