import { useContext } from 'react';
import { Text, View } from 'react-native';
import { KeyboardAwareScrollView, Snackbar, ThemeContext } from '@/components';
import type { Examples } from '../example';
import type { SampleTexts } from '../sampleTexts';

const stage = { height: 280 };

function Paragraphs({ texts, numbers }: { texts: SampleTexts; numbers: number[] }) {
  const { text, colors } = useContext(ThemeContext).theme;
  return numbers.map((number) => (
    <Text key={number} style={[text.body1, { color: colors.fontBase, margin: 24 }]}>
      {number}. {texts.paragraph}
    </Text>
  ));
}

export const scrolling: Examples = {
  'Too long, with a snackbar': ({ texts }) => (
    <View style={stage}>
      <KeyboardAwareScrollView
        testID="long"
        snackbar={<Snackbar visible title={texts.sentence} duration="infinite" />}
      >
        <Paragraphs texts={texts} numbers={[1, 2, 3, 4, 5, 6]} />
      </KeyboardAwareScrollView>
    </View>
  ),
  'Short enough': ({ texts }) => (
    <View style={stage}>
      <KeyboardAwareScrollView testID="short">
        <Paragraphs texts={texts} numbers={[1]} />
      </KeyboardAwareScrollView>
    </View>
  ),
};
