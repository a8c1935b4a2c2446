import { StyleSheet } from 'react-native';
import { WIDEST_COLUMN } from '../tabletLayout';

export const guideLayout = StyleSheet.create({
  card: { marginHorizontal: 16, marginBottom: 24, maxWidth: WIDEST_COLUMN },
});
