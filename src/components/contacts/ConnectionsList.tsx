import { useStylesContext } from '@/theme';
import { CollapsibleFlatList, type CollapsibleFlatListProps } from '../collapsible/CollapsibleFlatList';
import type { ContactRow } from './ContactList';
import { ContactListItem } from './ContactListItem';
import { ItemSeparator } from './separators';

interface Props extends Omit<CollapsibleFlatListProps<ContactRow>, 'data' | 'renderItem'> {
  items: readonly ContactRow[];
  onItemPress: (attendeeId: string) => void;
  onLoadMore: () => void;
}

const START_AREA = { width: 24 };

function Separator() {
  const { styles } = useStylesContext();
  return <ItemSeparator style={styles.lists.connectionsList.separator} />;
}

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
