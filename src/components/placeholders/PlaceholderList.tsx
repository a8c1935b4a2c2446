import { Fragment, memo, type ReactElement } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { injectTestId } from '../testIds';

export interface PlaceholderListProps extends ViewProps {
  /** The skeleton of one row. */
  item: ReactElement;
  separator?: ReactElement;
  itemCount?: number;
}

/**
 * Placeholder for a list that is loading. Its few rows never scroll, so plain views suffice: a list would have to
 * measure itself first.
 */
export const PlaceholderList = memo(function PlaceholderList({
  item,
  separator,
  itemCount = 8,
  testID = 'placeholder-list',
  style,
  children,
  ...others
}: PlaceholderListProps) {
  const positions = Array.from({ length: itemCount }, (_, position) => position);
  return (
    <View {...injectTestId(testID)} role="none" aria-disabled style={[styles.list, style]} {...others}>
      {positions.map((position) => (
        <Fragment key={position}>
          {position > 0 && separator}
          {item}
        </Fragment>
      ))}
      {children}
    </View>
  );
});

const styles = StyleSheet.create({ list: { flexGrow: 1, flexShrink: 1, overflow: 'hidden' } });
