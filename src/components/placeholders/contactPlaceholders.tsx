import { memo } from 'react';
import { View } from 'react-native';
import { useStylesContext } from '@/theme';
import { ItemSeparator } from '../contacts/separators';
import { injectTestId } from '../testIds';
import { PlaceholderBar } from './PlaceholderBar';
import { PlaceholderList, type PlaceholderListProps } from './PlaceholderList';

interface RowProps {
  numberOfLines?: 1 | 2 | 3;
  showSquareImage?: boolean;
  testID?: string;
}

export function ContactListItemPlaceholder({
  numberOfLines = 3,
  showSquareImage = false,
  testID = 'contact-list-item-placeholder',
}: RowProps) {
  const { lists } = useStylesContext().styles;
  const row = lists.default.item;
  const contact = lists.contact.item;
  return (
    <View {...injectTestId(testID)} style={[row.container, numberOfLines === 1 && contact.containerShort]}>
      <View style={contact.startElement} />
      <View style={[showSquareImage ? contact.squareAvatar : contact.avatar, contact.avatarPlaceholder]} />
      <View style={numberOfLines < 3 ? contact.content : contact.contentTall}>
        <PlaceholderBar length="Long" textStyle={row.primaryText} />
        {numberOfLines > 1 && <PlaceholderBar length="Medium" textStyle={row.secondaryText} />}
        {numberOfLines > 2 && <PlaceholderBar textStyle={row.secondaryText} />}
      </View>
    </View>
  );
}

export const ContactListPlaceholder = memo(function ContactListPlaceholder({
  showSquareImage,
  testID = 'contact-list-placeholder',
  ...others
}: Partial<PlaceholderListProps> & Pick<RowProps, 'showSquareImage'>) {
  const { itemSeparator } = useStylesContext().styles.lists.contact;
  return (
    <PlaceholderList
      item={<ContactListItemPlaceholder showSquareImage={showSquareImage} />}
      separator={<ItemSeparator style={itemSeparator} />}
      testID={testID}
      {...others}
    />
  );
});
