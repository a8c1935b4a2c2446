import { useContext } from 'react';
import {
  Pressable,
  ScrollView,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
  type ViewProps,
} from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { getTextColor, ThemeContext, useStylesContext } from '@/theme';
import { getSelectedAriaProps } from '../buttons/getSelectedAriaProps';
import { ThemedStatusBar } from '../headers/ThemedStatusBar';
import { Icon, type IconName } from '../icons/Icon';
import { useFocusTrap } from '../overlays/useFocusTrap';
import { resolveTestId } from '../testIds';

export interface MenuOption {
  key: string;
  label: string;
  disabled?: boolean;
}

export interface DropDownMenuProps<Option extends MenuOption> extends ViewProps {
  menuItems: readonly Option[];
  /** Key of the selected option. */
  selectedItem?: string;
  onSelectOption: (option: Option) => void;
  onCloseMenu: () => void;
  title?: string;
  footerIcon?: IconName;
  /** Key of the style overrides for the screen that opens the menu. The menu gets the color of that screen's header. */
  styleOverrideKey?: string;
}

const MAX_FONT_SCALE = 1.5;

function useMenuStyles(styleOverrideKey?: string) {
  const { theme } = useContext(ThemeContext);
  const { styles } = useStylesContext(styleOverrideKey);
  const group = styles.menus.dropDownMenu;
  if (!styleOverrideKey) return { group, color: group.iconColor };
  const { backgroundColor } = styles.navigation.header.background;
  const color = getTextColor(theme, backgroundColor);
  return { group, color, panel: { backgroundColor }, title: { color } };
}

/** A menu that covers the top of the screen. A press on the dimmed area below closes it. */
export function DropDownMenu<Option extends MenuOption>({
  menuItems,
  selectedItem,
  onSelectOption,
  onCloseMenu,
  title,
  footerIcon = 'collapse_large',
  styleOverrideKey,
  style,
  testID = 'dropdownmenu',
  ...others
}: DropDownMenuProps<Option>) {
  const { translate } = useLocale();
  const keys = useFocusTrap(onCloseMenu);
  const { height } = useWindowDimensions();
  const { group, color, ...headerColors } = useMenuStyles(styleOverrideKey);
  const closeLabel = translate('DropDownMenu-Close-Button-Accessibility');
  const listId = `${testID}-menuitems`;

  const renderOption = (option: Option) => {
    const { key, label, disabled = false } = option;
    const isSelected = key === selectedItem;
    return (
      <Pressable
        key={key}
        {...resolveTestId({ testID: listId }, `-${key}`)}
        role="button"
        aria-label={label}
        {...getSelectedAriaProps(isSelected)}
        disabled={disabled}
        onPress={() => onSelectOption(option)}
        style={({ pressed }) => [group.list, styles.option, pressed && styles.pressed]}
      >
        <View style={styles.label}>
          <Text
            {...resolveTestId({ testID: listId }, `-${key}-text`)}
            maxFontSizeMultiplier={MAX_FONT_SCALE}
            style={[group.listItem, { color, opacity: disabled ? 0.3 : 1 }]}
          >
            {label}
          </Text>
          {isSelected && (
            <View {...resolveTestId({ testID: listId }, '-selected')} style={group.checkIcon}>
              <Icon name="select_medium" color={color} />
            </View>
          )}
        </View>
      </Pressable>
    );
  };

  return (
    <>
      <ThemedStatusBar styleOverrideKey={styleOverrideKey} />
      <View
        aria-live="polite"
        onAccessibilityEscape={onCloseMenu}
        {...keys}
        {...others}
        {...resolveTestId({ testID })}
        style={[group.wrapper, style]}
      >
        <View style={[group.container, headerColors.panel, { maxHeight: height }]}>
          <ScrollView alwaysBounceVertical={false} style={styles.content}>
            <Text
              {...resolveTestId({ testID }, '-header')}
              role="heading"
              maxFontSizeMultiplier={MAX_FONT_SCALE}
              style={[styles.title, group.title, headerColors.title]}
            >
              {title}
            </Text>
            <View {...resolveTestId({ testID: listId })}>{menuItems.map(renderOption)}</View>
            <Pressable
              {...resolveTestId({ testID }, '-footer')}
              role="button"
              aria-label={closeLabel}
              hitSlop={{ bottom: 48 }}
              onPress={onCloseMenu}
              style={group.footer}
            >
              <Icon name={footerIcon} color={color} />
            </Pressable>
          </ScrollView>
        </View>
        <Pressable
          {...resolveTestId({ testID }, '-scrim')}
          accessible={false}
          aria-hidden
          aria-label={closeLabel}
          tabIndex={-1}
          onPress={onCloseMenu}
          style={[group.scrim, { height }]}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  title: { paddingHorizontal: 24 },
  // Scrolls only if enlarged texts make the menu higher than the screen.
  content: { flexGrow: 0 },
  // Leaves room for the check mark, which stands beside the label.
  option: { paddingHorizontal: 40 },
  label: { flexShrink: 1 },
  pressed: { opacity: 0.5 },
});
