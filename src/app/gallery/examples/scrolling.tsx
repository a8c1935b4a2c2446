/*
 * Contrasts a scroll view whose content overflows with one whose content fits, both on a stage of
 * the same height.
 */
import { View } from 'react-native';
import { KeyboardAwareScrollView, Snackbar } from '@/components';
import type { Examples } from '../example';
import { Paragraphs } from '../SampleScreen';

/**
 * A fixed height bounds the scroll view; without it the view could grow with its content and have
 * nothing to scroll.
 */
const stage = { height: 280 };

/**
 * Six paragraphs overflow the stage and one fits. The snackbar has an infinite duration so that it
 * stays in view.
 */
export const scrolling: Examples = {
  'Too long, with a snackbar': ({ texts }) => (
    <View style={stage}>
      <KeyboardAwareScrollView
        testID="long"
        snackbar={<Snackbar visible title={texts.sentence} duration="infinite" />}
      >
        <Paragraphs texts={texts} count={6} />
      </KeyboardAwareScrollView>
    </View>
  ),
  'Short enough': ({ texts }) => (
    <View style={stage}>
      <KeyboardAwareScrollView testID="short">
        <Paragraphs texts={texts} count={1} />
      </KeyboardAwareScrollView>
    </View>
  ),
};
