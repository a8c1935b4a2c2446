/*
 * Provides the building blocks of the tools' screens: a page, buttons, rows, text inputs and a
 * switch, with colours from `useStyles`. The inputs and the switch hold no state. They show the
 * value they are given and report changes through a callback, so the caller has to pass the new
 * value back.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ContainedButton } from '@/components/buttons/ContainedButton';
import { ToggleSwitch } from '@/components/buttons/ToggleSwitch';
import { KeyboardAwareScrollView } from '@/components/scrolling/KeyboardAwareScrollView';
import { TextBox, UnderlinedTextInput } from '@/components/textInputs/textInputPresets';
import { useStyles } from './useStyles';

/** The scrollable page of a tool. */
export function ToolPage({
  children,
  testID,
  gap = 10,
}: {
  children: ReactNode;
  testID?: string;
  /**
   * Used between the children and also as the padding above and below them, where it replaces the
   * container's own vertical padding.
   */
  gap?: number;
}) {
  const { backgroundColor, styles } = useStyles();
  return (
    <KeyboardAwareScrollView testID={testID} style={{ backgroundColor }} keyboardShouldPersistTaps="handled">
      <View style={[styles.screenContainer, { gap, paddingVertical: gap }]}>{children}</View>
    </KeyboardAwareScrollView>
  );
}

export function ToolButton(props: ComponentProps<typeof ContainedButton>) {
  const styles = useStyles();
  // The props come last, so a caller can override the defaults. A `style` passed in replaces the
  // border and the rounded corners as a whole instead of being merged with them.
  return <ContainedButton backgroundColor={styles.backgroundColor} style={layout.button} {...props} />;
}

export const ToolRow = ({ children }: { children: ReactNode }) => <View style={layout.row}>{children}</View>;

interface FieldProps {
  label: string;
  value: string;
  onChangeText: (text: string) => void;
  testID?: string;
}

/**
 * Stops the keyboard from changing what is typed, since a capital letter or a corrected word would
 * break an id or JSON. `as const` keeps `'none'` a literal type, as the input's props require.
 */
const VERBATIM = { autoCapitalize: 'none', autoCorrect: false, editable: true } as const;

export function ToolField({ value, ...props }: FieldProps) {
  const { backgroundColor } = useStyles();
  // The value belongs to the inner text input, so it is taken out of the props. The label stays in
  // them and is repeated here for screen readers.
  const textInput = { ...VERBATIM, value, accessibilityLabel: props.label };
  return <UnderlinedTextInput {...props} backgroundColor={backgroundColor} textInput={textInput} />;
}

/** An input for JSON or GraphQL. It gets the focus as soon as it appears. */
export function CodeBox({ label, value, ...props }: FieldProps) {
  const { backgroundColor } = useStyles();
  return (
    <TextBox
      {...props}
      mode="outlined"
      backgroundColor={backgroundColor}
      textInput={{ ...VERBATIM, value, placeholder: label, accessibilityLabel: label, autoFocus: true }}
    />
  );
}

interface BooleanValueEditorProps {
  name: string;
  value: boolean;
  onValueChange?: (value: boolean) => void;
  testID?: string;
  disabled?: boolean;
}

/**
 * The test ID is only a prefix: "x" yields "x-label" and "x-switch". Editors without one share the
 * default, so give each its own where tests must tell them apart.
 */
export function BooleanValueEditor({ name, testID = 'boolean-value', ...props }: BooleanValueEditorProps) {
  const { styles } = useStyles();
  return (
    <View style={styles.switchContainer}>
      <Text style={styles.switchLabel} testID={`${testID}-label`}>
        {name}
      </Text>
      <ToggleSwitch {...props} accessibilityLabel={name} testID={`${testID}-switch`} />
    </View>
  );
}

const layout = StyleSheet.create({
  button: { borderWidth: StyleSheet.hairlineWidth, borderRadius: 8 },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 10,
  },
});
