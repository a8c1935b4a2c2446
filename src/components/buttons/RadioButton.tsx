/*
 * Draws one radio button with its label. The parent owns the selection: a press only calls
 * `onPress`, and the dot appears once `selected` comes back as true. The only state kept here is
 * whether the button is being pressed, which fills the ring around the circle. In each style array
 * the later entries override the earlier ones, so the disabled colors win over the selected ones.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { type AppTheme, isReadable } from '@/theme';
import { injectTestId } from '../testIds';
import { useThemedStyles } from '../useThemedStyles';
import { pressOnSpace } from './pressOnSpace';

interface Props {
  label?: string;
  /** For a button without a label. */
  accessibilityLabel?: string;
  hitSlop?: number;
  onPress: () => void;
  selected?: boolean;
  disabled?: boolean;
  /** Read out by screen readers before the label. */
  hint?: string;
  testID?: string;
}

/**
 * The ring is 28 points wide and the circle in it 16, so the fill of a pressed button extends (28
 * - 16) / 2 = 6 points past the circle on each side. The label has the soft font color only if
 * that is readable on the theme's base color, and the base font color otherwise.
 */
const getStyles = ({ colors, text }: AppTheme) =>
  ({
    row: {
      minHeight: 44,
      paddingVertical: 6,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'flex-start',
      flexShrink: 1,
    },
    focusRing: {
      width: 28,
      height: 28,
      borderRadius: 14,
      marginRight: 2,
      alignItems: 'center',
      justifyContent: 'center',
      overflow: 'hidden',
    },
    focusRingActive: { backgroundColor: colors.fontDisabled },
    circle: {
      width: 16,
      height: 16,
      borderRadius: 8,
      borderWidth: 1,
      borderColor: colors.fontSoft,
      alignItems: 'center',
      justifyContent: 'center',
    },
    circleSelected: { borderColor: colors.action },
    circleDisabled: { borderColor: colors.fontDisabled },
    dot: { width: 8, height: 8, borderRadius: 4, overflow: 'hidden' },
    dotSelected: { backgroundColor: colors.action },
    dotDisabledSelected: { backgroundColor: colors.fontDisabled },
    label: {
      ...text.h5,
      color: isReadable(colors.fontSoft, colors.base) ? colors.fontSoft : colors.fontBase,
      flexShrink: 1,
    },
    labelSelected: { color: colors.action },
    labelDisabled: { color: colors.fontDisabled },
  }) as const;

/**
 * The accessible name falls back to the label, and a hint is put before it: the hint "Size" and
 * the label "Large" give "Size: Large". The hint is not drawn, so sighted users need that
 * information from elsewhere on the screen.
 */
export function RadioButton({
  label,
  accessibilityLabel = label,
  hitSlop,
  onPress,
  selected = false,
  disabled = false,
  hint,
  testID,
}: Props) {
  const styles = useThemedStyles(getStyles);
  // True between press-in and press-out. It affects only the fill of the ring, never the
  // selection.
  const [isPressed, setIsPressed] = useState(false);
  return (
    <Pressable
      role="radio"
      aria-label={hint ? `${hint}: ${accessibilityLabel}` : accessibilityLabel}
      hitSlop={hitSlop}
      // Screen readers on phones announce a selected radio button, those in browsers a checked one.
      aria-selected={operatingSystem === 'web' ? undefined : selected}
      aria-checked={selected}
      disabled={disabled}
      onPress={onPress}
      onPressIn={() => setIsPressed(true)}
      onPressOut={() => setIsPressed(false)}
      {...(!disabled && pressOnSpace(onPress))}
      style={styles.row}
      {...(testID ? injectTestId(testID) : undefined)}
    >
      <View style={[styles.focusRing, isPressed && styles.focusRingActive]}>
        <View style={[styles.circle, selected && styles.circleSelected, disabled && styles.circleDisabled]}>
          <View
            style={[
              styles.dot,
              selected && styles.dotSelected,
              disabled && selected && styles.dotDisabledSelected,
            ]}
          />
        </View>
      </View>
      <Text style={[styles.label, selected && styles.labelSelected, disabled && styles.labelDisabled]}>
        {label}
      </Text>
    </Pressable>
  );
}
