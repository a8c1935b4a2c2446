import { View } from 'react-native';
import { useStylesContext } from '@/theme';
import { LargeSpinner } from './LargeSpinner';

/** Fills its place while there is nothing to show yet. */
export function LoadingState({ backgroundColor }: { backgroundColor?: string }) {
  const { container } = useStylesContext().styles.loading;
  return (
    <View style={[container, { backgroundColor }]}>
      <LargeSpinner backgroundColor={backgroundColor} />
    </View>
  );
}
