import { Text, View } from 'react-native';
import { useStylesContext } from '@/theme';
import { resolveTestId } from '../testIds';

export interface ItemHeaderProps {
  /** The letter with which this row and the following ones begin. Without a letter, the column stays empty. */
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
