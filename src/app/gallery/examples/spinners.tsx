/*
 * Shows the loading indicators at their sizes and in their settings: alone, at the end of a list,
 * on a dark page and with texts. Colors are left to the components, set by hand, or taken from the
 * theme where the spinner has to match its surroundings.
 */
import { useContext } from 'react';
import { View } from 'react-native';
import {
  LargeSpinner,
  LoadingSpinner,
  LoadingState,
  LoadingText,
  PaginatedListSpinner,
  SmallSpinner,
  ThemeContext,
} from '@/components';
import type { Examples } from '../example';

/**
 * The const assertion keeps 'row' and 'center' as literal types, which the style props require; as
 * plain strings they would fail the type check.
 */
const row = { flexDirection: 'row', gap: 24, alignItems: 'center', marginHorizontal: 24 } as const;
/**
 * Gives the loading state a bounded area to fill.
 */
const stage = { height: 240 };

export const spinners: Examples = {
  'Small, in the action color and in another': () => (
    <View style={row}>
      <SmallSpinner accessibilityLabel="Loading" />
      <SmallSpinner color="#C2185B" width={48} height={48} />
    </View>
  ),
  'Large, and on a disc': () => (
    <View style={row}>
      <LargeSpinner />
      <LoadingSpinner />
    </View>
  ),
  'The end of a list': () => <PaginatedListSpinner />,
  'On a dark page': () => (
    <View style={stage}>
      <LoadingState backgroundColor="#1A2026" />
    </View>
  ),
  'With texts': function WithTexts({ texts }) {
    // Goes to both the text block and the spinner inside it, so the two share one background and
    // the spinner doesn't stand out as a patch.
    const { base } = useContext(ThemeContext).theme.colors;
    return (
      <View style={{ alignItems: 'center', padding: 24 }}>
        <LoadingText
          headers={[texts.headline, texts.sentence]}
          body={texts.paragraph}
          backgroundColor={base}
          styleOverrides={{ body: { textAlign: 'center' } }}
        >
          <LargeSpinner backgroundColor={base} />
        </LoadingText>
      </View>
    );
  },
};
