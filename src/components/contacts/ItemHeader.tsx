import { Text, View } from 'react-native';
import { useStylesContext } from '@/theme';
import { resolveTestId } from '../testIds';

export interface ItemHeaderProps {
  /** The letter that the rows from here on begin with. Without one, the column stays empty. */
  itemHeader?: string;
  testID?: string;
}

export function ItemHeader({ itemHeader, testID }: ItemHeaderProps) {
  const { contact, default: defaultList } = useStylesContext().styles.lists;
  const { container, emptyContainer } = contact.item.itemHeader;
  if (!itemHeader) return <View style={emptyContainer} />;
  return (
    <View aria-hidden style={container}>
      <Text {...resolveTestId({ testID }, '-item-header')} style={defaultList.headerText}>
        {itemHeader}
      </Text>
    </View>
  );
}
