/*
 * Lays out options as radio buttons, in a wrapping row or in a column. It keeps no selection of
 * its own: a press passes the option's value to `onSelect`, and the caller must hand the new value
 * back as `selectedValue` for the dot to move.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { injectTestId } from '../testIds';
import { RadioButton } from './RadioButton';

export interface RadioOption<Value> {
  label: string;
  /**
   * Compared with `===`, so for objects `selectedValue` must be the same instance as the option's
   * value, not an equal copy.
   */
  value: Value;
  /**
   * Also serves as the React key, with the label as the fallback, so it must be unique within the
   * group.
   */
  testID?: string;
  hint?: string;
}

interface Props<Value> {
  options?: readonly RadioOption<Value>[];
  selectedValue?: Value;
  onSelect: (value: Value) => void;
  disabled?: boolean;
  /** Arranges the options in a column instead of a row. */
  column?: boolean;
  /**
   * `separator` comes after the default gap, 4 points high in a column or 18 wide in a row, and
   * can override it. Three options get two separators, as the last option has none.
   */
  style?: { container?: StyleProp<ViewStyle>; separator?: StyleProp<ViewStyle> };
  testID?: string;
}

export function RadioButtonGroup<Value>({
  options = [],
  selectedValue,
  onSelect,
  disabled,
  column = false,
  style,
  testID = 'radio-button-group',
}: Props<Value>) {
  return (
    <View
      role="radiogroup"
      style={[column ? undefined : styles.row, style?.container]}
      {...injectTestId(testID)}
    >
      {options.map((option, position) => (
        <View key={option.testID ?? option.label} style={column ? undefined : styles.option}>
          <RadioButton
            label={option.label}
            hint={option.hint}
            testID={option.testID}
            disabled={disabled}
            selected={option.value === selectedValue}
            onPress={() => onSelect(option.value)}
          />
          {position < options.length - 1 ? (
            <View style={[column ? { height: 4 } : { width: 18 }, style?.separator]} />
          ) : null}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap' },
  // Contains the option and the separator after it, so that each line of a wrapped row starts with an option.
  option: { flexDirection: 'row', maxWidth: '100%' },
});
