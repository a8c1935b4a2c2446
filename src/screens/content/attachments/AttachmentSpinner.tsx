import { StyleSheet, View } from 'react-native';
import { LoadingScreen } from '@/components/spinners/LoadingScreen';
import { contentTestIds } from '../testIds';

/** Shows over a screen while a file is loading. Lets touches through, so that users can go back. */
export const AttachmentSpinner = () => (
  <View style={styles.overlay}>
    <LoadingScreen testID={contentTestIds.ATTACHMENT_LOADING} />
  </View>
);

const styles = StyleSheet.create({ overlay: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
