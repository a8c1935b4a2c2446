import { memo, type ReactElement } from 'react';
import { FlatList, type FlatListProps } from 'react-native';
import { injectTestId } from '../testIds';

export interface PlaceholderListProps extends Partial<FlatListProps<number>> {
  /** The skeleton of one row. */
  item: ReactElement;
  separator?: ReactElement;
  itemCount?: number;
}

/** Stands in for a list that is loading. */
export const PlaceholderList = memo(function PlaceholderList({
  item,
  separator,
  itemCount = 8,
  testID = 'placeholder-list',
  ...others
}: PlaceholderListProps) {
  return (
    <FlatList
      {...injectTestId(testID)}
      data={Array.from({ length: itemCount }, (_, position) => position)}
      keyExtractor={String}
      renderItem={() => item}
      ItemSeparatorComponent={separator && (() => separator)}
      scrollEnabled={false}
      role="none"
      aria-disabled
      {...others}
    />
  );
});
