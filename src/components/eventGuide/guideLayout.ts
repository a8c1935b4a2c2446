import { StyleSheet } from 'react-native';

/** On a tablet, cards keep about the width that they have on a phone. */
export const WIDEST_CARD = 534;

export const guideLayout = StyleSheet.create({
  card: { marginHorizontal: 16, marginBottom: 24, maxWidth: WIDEST_CARD },
});
