import type { ReactElement } from 'react';
import { FlatList, type FlatListProps, type StyleProp, type ViewStyle } from 'react-native';
import { useStylesContext } from '@/theme';
import { ItemSeparator } from '../contacts/separators';
import { MenuListItem, type MenuListItemProps } from './MenuListItem';

export interface MenuItem<Data = unknown>
  extends Pick<
    MenuListItemProps<Data>,
    'data' | 'text' | 'icon' | 'trailingIcon' | 'trailingIconLabel' | 'trailingIconStyle'
  > {
  id: string;
  notificationCount?: number;
  trailingIconOnPress?(data: Data): void;
}

export interface MenuProps<Item extends MenuItem> {
  data: readonly Item[];
  separatorStyle?: StyleProp<ViewStyle>;
  customRenderItem?: (item: Item) => ReactElement | null;
  onPress?: (data: Item['data']) => void;
}

export function MenuList<Item extends MenuItem>({
  separatorStyle,
  customRenderItem,
  onPress,
  ...others
}: MenuProps<Item> & Omit<FlatListProps<Item>, 'data' | 'renderItem'>) {
  const { itemSeparator } = useStylesContext().styles.menus.menuList;
  return (
    <FlatList
      keyExtractor={({ id }) => id}
      ItemSeparatorComponent={() => <ItemSeparator style={[itemSeparator, separatorStyle]} />}
      renderItem={({ item }) =>
        customRenderItem ? (
          customRenderItem(item)
        ) : (
          <MenuListItem<Item['data']>
            data={item.data}
            text={item.text}
            icon={item.icon}
            badgeCount={item.notificationCount}
            trailingIcon={item.trailingIcon}
            trailingIconLabel={item.trailingIconLabel}
            trailingIconStyle={item.trailingIconStyle}
            trailingIconOnPress={item.trailingIconOnPress}
            onPress={onPress}
          />
        )
      }
      {...others}
    />
  );
}
