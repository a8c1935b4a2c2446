import { type Ref, useRef } from 'react';
import { Animated, type ScrollView, type ScrollViewProps } from 'react-native';
import { type CollapsibleProps, useCollapsibleList } from './useCollapsibleList';
import { useMergedRefs } from './useMergedRefs';

interface Props extends Omit<ScrollViewProps, keyof CollapsibleProps | 'refreshControl'>, CollapsibleProps {
  ref?: Ref<ScrollView>;
}

/** The scroll view for screens whose header collapses as the user scrolls. */
export function CollapsibleScrollView({ ref, ...props }: Props) {
  const view = useRef<ScrollView>(null);
  const { listProps, refreshError } = useCollapsibleList(props, (y) =>
    view.current?.scrollTo({ y, animated: false }),
  );
  const mergedRefs = useMergedRefs(view, ref);
  return (
    <>
      <Animated.ScrollView {...listProps} ref={mergedRefs} />
      {refreshError}
    </>
  );
}
