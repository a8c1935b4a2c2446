/*
 * Shows a button that opens and closes a list of actions below it in the same container. The
 * caller supplies the actions as label keys with handlers, and this component translates the
 * labels and keeps the open state. Choosing an action calls its handler without changing that
 * state.
 */
import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import type { TextKey } from '@/localization/textKey';
import { useStylesContext } from '@/theme';
import { IconButton } from '../buttons/IconButton';
import { TextButton } from '../buttons/TextButton';
import { injectTestId } from '../testIds';

export interface OverflowMenuItem {
  /**
   * Also used as the React key of the item, so it must be unique within one menu.
   */
  labelKey: TextKey;
  /**
   * An item without a handler is still shown, and pressing it does nothing.
   */
  onPress?: () => void;
}

/**
 * Style overrides for the parts of the menu. A height for `menuListContainer` has no effect,
 * because "auto" is applied after it.
 */
export type OverflowMenuStyle = Partial<
  Record<'container' | 'moreButton' | 'menuListContainer', StyleProp<ViewStyle>>
>;

interface Props {
  /**
   * With no items, the button still appears and opens an empty container.
   */
  overflowMenuItemList?: readonly OverflowMenuItem[];
  style?: OverflowMenuStyle;
  /**
   * Items are numbered by position: by default, the third is "OverflowMenu-overflow-menu-item-2".
   * Reordering the items thus changes their test IDs.
   */
  testID?: string;
}

/** A menu that closes only when its own button is pressed again. Only the component gallery shows activity feeds. */
export function OverflowMenu({ overflowMenuItemList = [], style = {}, testID = 'OverflowMenu' }: Props) {
  const { translate } = useLocale();
  const styles = useStylesContext().styles.activityFeeds.overflowMenu;
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View {...injectTestId(testID)} style={[styles.container, style.container]}>
      <IconButton
        iconName="overflow_medium"
        aria-label={translate('More-Title')}
        aria-expanded={isOpen}
        onPress={() => setIsOpen(!isOpen)}
        style={style.moreButton}
        testID={`${testID}-more-button`}
      />
      {isOpen && (
        <View style={[styles.menuListContainer, style.menuListContainer, { height: 'auto' }]}>
          {overflowMenuItemList.map(({ labelKey, onPress }, position) => (
            <TextButton
              key={labelKey}
              label={translate(labelKey)}
              onPress={() => onPress?.()}
              style={styles.actionButton}
              testID={`${testID}-overflow-menu-item-${position}`}
            />
          ))}
        </View>
      )}
    </View>
  );
}
