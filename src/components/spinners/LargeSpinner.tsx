import { CircleSpinner, type CircleSpinnerProps } from './CircleSpinner';

/** For whole screens that load. */
export function LargeSpinner(props: CircleSpinnerProps) {
  return <CircleSpinner size={112} {...props} />;
}
