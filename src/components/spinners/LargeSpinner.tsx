import { CircleSpinner, type CircleSpinnerProps } from './CircleSpinner';

/** A spinner for whole screens that are loading. */
export function LargeSpinner(props: CircleSpinnerProps) {
  return <CircleSpinner size={112} {...props} />;
}
