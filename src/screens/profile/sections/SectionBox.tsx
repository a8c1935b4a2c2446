/*
 * Draws the common frame of the editor's sections: a heading, a description and whatever children
 * the caller passes.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { resolveTestId } from '@/components/testIds';
import { useStylesContext } from '@/theme';

interface Props {
  title: string;
  description: string;
  /**
   * Affects only the style of the title. Callers must lock the children themselves, as
   * HeadlineEdit does by swapping its text box for plain text.
   */
  readOnly?: boolean;
  /**
   * Serves as the base for the ids of the title and the description, with a suffix for each.
   */
  testID?: string;
  children: ReactNode;
}

/** A titled section of the profile editor. */
export function SectionBox({ title, description, readOnly, children, ...ids }: Props) {
  const styles = useStylesContext().styles.profiles.headlineEdit;
  return (
    <View style={[styles.container, layout.box]}>
      <Text
        role="heading"
        style={readOnly ? styles.restrictedTitle : styles.title}
        {...resolveTestId(ids, '-title')}
      >
        {title}
      </Text>
      <Text style={[styles.description, layout.description]} {...resolveTestId(ids, '-description')}>
        {description}
      </Text>
      {children}
    </View>
  );
}

const layout = StyleSheet.create({
  box: { padding: 24, borderRadius: 12 },
  description: { marginTop: 8, marginBottom: 16 },
});
