/*
 * Holds the margins and maximum width that the guide's cards share.
 */
import { StyleSheet } from 'react-native';
import { MAX_COLUMN_WIDTH } from '../tabletLayout';

export const guideLayout = StyleSheet.create({
  card: { marginHorizontal: 16, marginBottom: 24, maxWidth: MAX_COLUMN_WIDTH },
});
