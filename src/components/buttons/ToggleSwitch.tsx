/*
 * Draws a switch with an optional label. The caller owns the value: a change is only reported
 * through `onValueChange`. The colors of the thumb and track are worked out on each render from
 * the theme, `value` and `disabled`.
 */
import { useContext } from 'react';
import { StyleSheet, Switch, View } from 'react-native';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { type AppThemeColors, applyColorManipulations, ThemeContext } from '@/theme';
import { OptionalText } from '../OptionalText';
import { injectTestId } from '../testIds';

export interface ToggleSwitchProps {
  /**
   * Defaults to true, so a switch without a value is shown as on.
   */
  value?: boolean;
  textLabel?: string;
  onValueChange?: (value: boolean) => void;
  accessibilityLabel?: string;
  disabled?: boolean;
  testID?: string;
}

/**
 * Used only for a switch that is on and enabled. The dark check comes first, so the white thumb is
 * left for base colors that are neither dark nor close to white.
 */
function getActiveThumbColor(colors: AppThemeColors): string {
  if (colors.baseIsDark) return colors.active;
  return colors.baseIsCloseToWhite ? colors.accent : '#FFFFFF';
}

export function ToggleSwitch({
  value = true,
  textLabel,
  onValueChange,
  accessibilityLabel = textLabel,
  disabled = false,
  testID = 'toggle',
}: ToggleSwitchProps) {
  const { colors, text } = useContext(ThemeContext).theme;
  const thumbColor = value && !disabled ? getActiveThumbColor(colors) : colors.accent;
  // Disabling changes only the track of a switch that is on. `ios_backgroundColor` gets the same
  // color as the current track, so both must be changed together.
  const trackColor = {
    true: disabled ? applyColorManipulations(colors.action, { opacity: 30 }) : colors.action,
    false: colors.neutralBackground,
  };
  return (
    <View {...injectTestId(testID)} style={styles.row}>
      <Switch
        {...injectTestId(`${testID}-switch`)}
        // In react-native-web 0.21, `thumbColor` only applies while the switch is off.
        {...(operatingSystem === 'web' && { activeThumbColor: thumbColor })}
        value={value}
        onValueChange={onValueChange}
        disabled={disabled}
        accessibilityLabel={accessibilityLabel}
        thumbColor={thumbColor}
        trackColor={trackColor}
        ios_backgroundColor={value ? trackColor.true : trackColor.false}
      />
      <OptionalText
        testID={`${testID}-label`}
        aria-disabled={disabled}
        numberOfLines={1}
        style={[text.body2, styles.label, { color: disabled ? colors.fontDisabled : colors.fontSoft }]}
      >
        {textLabel}
      </OptionalText>
    </View>
  );
}

/**
 * The label shrinks, so a long text is cut off at one line instead of pushing the row wider.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', maxHeight: 24 },
  label: { marginLeft: 8, flexShrink: 1 },
});
