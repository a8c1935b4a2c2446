import { Fragment, memo, useMemo, useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { useStylesContext } from '@/theme';
import { Collapsible } from '../collapsible/Collapsible';
import { ItemSeparator } from '../contacts/separators';
import { Icon } from '../icons/Icon';
import { injectTestId } from '../testIds';
import { useThemedStyles } from '../useThemedStyles';
import { getDarkBlockMenuStyles } from './getDarkBlockMenuStyles';
import type { MenuItem, MenuProps } from './MenuList';
import { MenuListItem } from './MenuListItem';

interface Props<Item extends MenuItem> extends MenuProps<Item> {
  listTitle?: string;
  defaultCollapsed?: boolean;
  /** Whether to hide the header, which expands and collapses the list. */
  notCollapsible?: boolean;
  testID?: string;
}

const isProtected = (data: unknown): boolean =>
  typeof data === 'object' && data !== null && 'isProtected' in data && !!data.isProtected;

function MenuGroup<Item extends MenuItem>({
  data,
  separatorStyle,
  customRenderItem,
  onPress,
  listTitle,
  defaultCollapsed = false,
  notCollapsible = false,
  testID = 'collapsible-menu-list',
}: Props<Item>) {
  const { menus, lists } = useStylesContext().styles;
  const styles = menus.menuList;
  const onDark = useThemedStyles(getDarkBlockMenuStyles);
  const [isCollapsed, setIsCollapsed] = useState(defaultCollapsed);

  const rows = useMemo(
    () =>
      data.map((item, position) => (
        <Fragment key={item.id}>
          {customRenderItem ? (
            customRenderItem(item)
          ) : (
            <>
              <MenuListItem<Item['data']>
                data={item.data}
                text={item.text}
                icon={item.icon}
                badgeCount={item.notificationCount}
                isLocked={isProtected(item.data)}
                onPress={onPress}
                testID={`${testID}-${item.id}`}
              />
              <ItemSeparator style={position < data.length - 1 && [styles.itemSeparator, separatorStyle]} />
            </>
          )}
        </Fragment>
      )),
    [data, customRenderItem, onPress, styles, separatorStyle, testID],
  );

  return (
    <View style={[lists.default.collapsibleList, onDark?.background]}>
      {!notCollapsible && (
        <Pressable
          {...injectTestId(`${testID}-header`)}
          role="button"
          aria-expanded={!isCollapsed}
          onPress={() => setIsCollapsed(!isCollapsed)}
          style={styles.collapsibleHeaderContainer}
        >
          <Text {...injectTestId(`${testID}-title`)} style={[styles.collapsibleHeaderText, onDark?.text]}>
            {listTitle}
          </Text>
          <Icon
            name="collapse_medium"
            style={[
              styles.collapsibleHeaderIcon,
              onDark?.icon,
              isCollapsed && { transform: [{ rotate: '180deg' }] },
            ]}
          />
        </Pressable>
      )}
      <Collapsible isCollapsed={isCollapsed}>{rows}</Collapsible>
      {isCollapsed && <ItemSeparator />}
    </View>
  );
}

/** Menu rows below a title that expands and collapses them. */
export const CollapsibleMenuList = memo(MenuGroup) as typeof MenuGroup;
