import { View } from 'react-native';
import { useStylesContext } from '@/theme';
import { LargeSpinner } from './LargeSpinner';

/** A spinner that fills its container while the content is loading. */
export function LoadingState({ backgroundColor }: { backgroundColor?: string }) {
  const { container } = useStylesContext().styles.loading;
  return (
    <View style={[container, { backgroundColor }]}>
      <LargeSpinner backgroundColor={backgroundColor} />
    </View>
  );
}
