import { View } from 'react-native';
import { useStylesContext } from '@/theme';
import { CircleSpinner, type CircleSpinnerProps } from './CircleSpinner';

/** A small spinner on a dark disc, which makes it visible on pictures. */
export function LoadingSpinner({ onDark = true, ...others }: CircleSpinnerProps) {
  const { spinnerBackground } = useStylesContext().styles.loading;
  return (
    <View style={spinnerBackground}>
      <CircleSpinner size={28} onDark={onDark} {...others} />
    </View>
  );
}
