import { Pressable, View } from 'react-native';
import { useStylesContext } from '@/theme';
import { scaleWithFontSize } from '../device/scaleWithFontSize';
import { Icon } from '../icons/Icon';
import { OptionalText } from '../OptionalText';
import { injectTestId } from '../testIds';
import { useThemedStyles } from '../useThemedStyles';
import { getDarkBlockMenuStyles } from './getDarkBlockMenuStyles';

export interface ParentItem {
  id: string;
  text: string;
  /** Texts of the options that are selected in the submenu. */
  subMenuItems?: readonly string[];
  onPress(item: this): void;
}

/** A menu row that opens a submenu, and shows the options selected there. */
export function MenuListParentItem({
  item,
  testID = 'menu-test-parent-item',
}: {
  item: ParentItem;
  testID?: string;
}) {
  const { container, listItem } = useStylesContext().styles.menus.menuList;
  const onDark = useThemedStyles(getDarkBlockMenuStyles);
  const chosen = item.subMenuItems?.filter(Boolean).join(', ');
  return (
    <Pressable
      {...injectTestId(`${testID}-${item.text}`)}
      role="button"
      aria-label={item.text}
      accessibilityValue={chosen ? { text: chosen } : undefined}
      onPress={() => item.onPress(item)}
      style={container}
    >
      <View {...injectTestId(`${testID}-row`)} style={listItem.rowItem}>
        <View style={{ flex: 1 }}>
          <OptionalText
            testID={`${testID}-text`}
            numberOfLines={Math.ceil(scaleWithFontSize(1, 2))}
            style={[listItem.titleText, onDark?.text]}
          >
            {item.text}
          </OptionalText>
          <OptionalText testID={`${testID}-subtext`} numberOfLines={1} style={[listItem.text, onDark?.text]}>
            {chosen}
          </OptionalText>
        </View>
        <View style={listItem.rightAlignedIconContainer}>
          <Icon
            {...injectTestId(`${testID}-forward`)}
            name="forward_medium"
            style={[listItem.icon, onDark?.icon]}
          />
        </View>
      </View>
    </Pressable>
  );
}
