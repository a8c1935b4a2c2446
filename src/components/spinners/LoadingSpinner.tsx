import { View } from 'react-native';
import { useStylesContext } from '@/theme';
import { CircleSpinner, type CircleSpinnerProps } from './CircleSpinner';

/** Stands on a dimmed disc of its own, so that it shows on pictures. */
export function LoadingSpinner({ onDark = true, ...others }: CircleSpinnerProps) {
  const { spinnerBackground } = useStylesContext().styles.loading;
  return (
    <View style={spinnerBackground}>
      <CircleSpinner size={28} onDark={onDark} {...others} />
    </View>
  );
}
