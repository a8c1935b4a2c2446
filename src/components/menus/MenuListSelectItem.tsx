import { Pressable, Text, View } from 'react-native';
import type { AppTheme } from '@/theme';
import { CheckBox } from '../buttons/CheckBox';
import { pressOnSpace } from '../buttons/pressOnSpace';
import { scaleWithFontSize } from '../device/scaleWithFontSize';
import { injectTestId } from '../testIds';
import { useThemedStyles } from '../useThemedStyles';

export interface SelectItem {
  id: string;
  text: string;
  selected?: boolean;
  disabled?: boolean;
  accessibilityLabel?: string;
  onPress(item: this): void;
}

const rowStyles = ({ colors, text }: AppTheme) =>
  ({
    container: { flexDirection: 'row', alignItems: 'center', paddingRight: 16 },
    touchable: { flex: 1, paddingVertical: 24, paddingLeft: 24, paddingRight: 8 },
    text: { ...text.body1, color: colors.fontBase },
    disabled: { color: colors.fontDisabled },
  }) as const;

/** A row with a check box. */
export function MenuListSelectItem({
  item,
  testID = 'menu-test-select-item',
}: {
  item: SelectItem;
  testID?: string;
}) {
  const styles = useThemedStyles(rowStyles);
  const { text, selected = false, disabled = false } = item;
  const label = item.accessibilityLabel || text;
  const choose = () => item.onPress(item);
  return (
    <View style={styles.container}>
      <Pressable
        {...injectTestId(`${testID}-container`)}
        {...(disabled ? undefined : pressOnSpace(choose))}
        role="checkbox"
        aria-checked={selected}
        aria-label={label}
        disabled={disabled}
        onPress={choose}
        style={styles.touchable}
      >
        <View {...injectTestId(`${testID}-row`)}>
          <Text
            {...injectTestId(`${testID}-text`)}
            numberOfLines={Math.ceil(scaleWithFontSize(1, 2))}
            style={[styles.text, disabled && styles.disabled]}
          >
            {text}
          </Text>
        </View>
      </Pressable>
      <CheckBox
        value={selected}
        disabled={disabled}
        accessibilityLabel={label}
        onValueChange={choose}
        testID={`${testID}-checkbox`}
      />
    </View>
  );
}
