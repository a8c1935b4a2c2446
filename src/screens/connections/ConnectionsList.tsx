import {
  CollapsibleFlatList,
  type CollapsibleFlatListProps,
} from '@/components/collapsible/CollapsibleFlatList';
import { ContactListItem } from '@/components/contacts/ContactListItem';
import { ItemSeparator } from '@/components/contacts/separators';
import type { ConnectionListItem } from '@/shared/connections/connectionLists';
import { useStylesContext } from '@/theme';

interface Props extends Omit<CollapsibleFlatListProps<ConnectionListItem>, 'data' | 'renderItem'> {
  items: readonly ConnectionListItem[];
  onItemPress: (attendeeId: string) => void;
  onLoadMore: () => void;
}

const START_AREA = { width: 24 };

const Separator = () => <ItemSeparator style={useStylesContext().styles.lists.connectionsList.separator} />;

/** Connections as the rows of a screen. */
export function ConnectionsList({
  items,
  onItemPress,
  onLoadMore,
  testID = 'connections-list',
  ...list
}: Props) {
  return (
    <CollapsibleFlatList
      {...list}
      data={items}
      renderItem={({ item }) => (
        <ContactListItem
          {...item}
          startElementStyle={START_AREA}
          onPress={(id) => onItemPress(id)}
          testID={`${testID}-item`}
        />
      )}
      ItemSeparatorComponent={Separator}
      onEndReached={onLoadMore}
      onEndReachedThreshold={2}
      showsVerticalScrollIndicator={false}
      testID={testID}
    />
  );
}
