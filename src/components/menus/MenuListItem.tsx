import { memo } from 'react';
import {
  type ImageStyle,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import type { AppTheme } from '@/theme';
import { NotificationBadge } from '../badges/NotificationBadge';
import { usePressed } from '../buttons/usePressed';
import { Icon, type IconName } from '../icons/Icon';
import {
  getListItemBaseStyles,
  getListItemContainerStyles,
  getListItemIconStyles,
} from '../lists/listStyles';
import { OptionalText } from '../OptionalText';
import { injectTestId } from '../testIds';
import { useThemedStyles } from '../useThemedStyles';

export interface MenuListItemProps<Data> {
  /** Passed to `onPress` and `trailingIconOnPress`. */
  data?: Data;
  text?: string;
  icon?: IconName;
  badgeCount?: number;
  onPress?: (data: Data) => void;
  trailingIcon?: IconName;
  /** Accessibility label of the trailing icon. */
  trailingIconLabel?: string;
  trailingIconStyle?: { wrapper?: StyleProp<ViewStyle>; icon?: StyleProp<ImageStyle> };
  trailingIconOnPress?: (data: Data) => void;
  /** Whether to show a lock instead of the trailing icon. */
  isLocked?: boolean;
  value?: string;
  textStyle?: StyleProp<TextStyle>;
  numberOfLines?: number;
  accessibilityLabel?: string;
  testID?: string;
}

const rowStyles = (theme: AppTheme) => ({
  ...getListItemContainerStyles(theme),
  ...getListItemBaseStyles(theme),
  ...getListItemIconStyles(theme),
});

function MenuRow<Data = undefined>({
  data,
  text,
  icon,
  badgeCount = 0,
  onPress,
  trailingIcon,
  trailingIconLabel = trailingIcon,
  trailingIconStyle,
  trailingIconOnPress,
  isLocked,
  value,
  textStyle,
  numberOfLines = 1,
  accessibilityLabel = text,
  testID = 'menu-list-item',
}: MenuListItemProps<Data>) {
  const themed = useThemedStyles(rowStyles);
  const { isPressed, pressHandlers } = usePressed();
  // `Data` is undefined for a row without data.
  const rowData = data as Data;
  const press = { ...pressHandlers, onPress: () => onPress?.(rowData) };
  return (
    // The row itself isn't accessible, since screen readers couldn't reach the trailing icon otherwise.
    <Pressable
      {...injectTestId(testID)}
      {...press}
      accessible={false}
      tabIndex={-1}
      style={[themed.container, isPressed && themed.containerActive]}
    >
      <View {...injectTestId(`${testID}-row`)} style={themed.rowItem}>
        <Pressable
          {...press}
          role="button"
          aria-label={accessibilityLabel}
          style={[styles.name, value ? styles.wholeName : styles.onlyName]}
        >
          {icon && (
            <View style={themed.iconContainer}>
              <Icon name={icon} style={themed.icon} />
              {badgeCount > 0 && <NotificationBadge notificationCount={badgeCount} testId={testID} />}
            </View>
          )}
          <Text
            {...injectTestId(`${testID}-text`)}
            numberOfLines={numberOfLines}
            maxFontSizeMultiplier={1.5}
            style={[themed.text, styles.text, textStyle]}
          >
            {text}
          </Text>
        </Pressable>
        <OptionalText numberOfLines={1} maxFontSizeMultiplier={1.5} style={[themed.text, styles.value]}>
          {value}
        </OptionalText>
        {isLocked && <Icon name="lock_medium" style={[themed.endIcon, styles.end]} />}
        {!isLocked && trailingIcon && (
          <Pressable
            {...injectTestId(`${testID}-trailing-icon`)}
            role="button"
            aria-label={trailingIconLabel}
            hitSlop={10}
            onPress={() => trailingIconOnPress?.(rowData)}
            style={[styles.end, trailingIconStyle?.wrapper]}
          >
            <Icon name={trailingIcon} style={[themed.endIcon, trailingIconStyle?.icon]} />
          </Pressable>
        )}
      </View>
    </Pressable>
  );
}

export const MenuListItem = memo(MenuRow) as typeof MenuRow;

const styles = StyleSheet.create({
  name: { flexDirection: 'row', alignItems: 'center' },
  onlyName: { flex: 1 },
  // The name keeps its full width. The value gets the remaining width, and is truncated first.
  wholeName: { flexGrow: 1 },
  text: { flexShrink: 1 },
  value: { flexShrink: 1, marginLeft: 12 },
  end: { marginLeft: 12 },
});
