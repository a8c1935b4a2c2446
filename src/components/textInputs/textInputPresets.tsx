import { useStylesContext } from '@/theme';
import { BaseTextInput, type BaseTextInputProps } from './BaseTextInput';
import { defaultOpacity, TextInput, type TextInputProps } from './TextInput';

const CENTERED = { textAlign: 'center' } as const;
const NUMBER_OPACITY = { ...defaultOpacity, placeholderText: 50 };

export const UnderlinedTextInput = (props: Omit<TextInputProps, 'textInputStyleKey'>) => (
  <TextInput {...props} textInputStyleKey="text" />
);

/** A field for a number. Only the component gallery shows it. */
export const UnderlinedNumberInput = (
  props: Omit<
    TextInputProps,
    'textInputStyleKey' | 'showClearButton' | 'textInputOverrideStyles' | 'opacity'
  >,
) => (
  <TextInput
    {...props}
    textInput={{ ...props.textInput, keyboardType: 'number-pad' }}
    textInputStyleKey="number"
    showClearButton={false}
    textInputOverrideStyles={CENTERED}
    opacity={NUMBER_OPACITY}
  />
);

/** A text field of several lines. */
export const TextBox = ({
  helperText,
  errorMessage = helperText,
  textInput,
  ...others
}: Omit<TextInputProps, 'multiline'> & { helperText?: string }) => (
  <TextInput
    {...others}
    multiline
    errorMessage={errorMessage}
    textInput={{ ...textInput, editable: textInput?.editable ?? true }}
  />
);

export interface FormInputProps
  extends Omit<BaseTextInputProps, 'nativeTextInputStyles' | 'getContainerStyle' | 'showUnderline'> {
  textInput: NonNullable<BaseTextInputProps['textInput']>;
}

const underline = (borderBottomColor: string) => ({ borderBottomColor });

/** The text field of forms. */
export function NewUnderlinedTextInput(props: FormInputProps) {
  const { text } = useStylesContext().styles.textFields.singleline;
  return <BaseTextInput {...props} nativeTextInputStyles={text.textInput} getContainerStyle={underline} />;
}

/** The field of forms for a code of digits. `label` is only its accessibility label. */
export function NewUnderlinedNumberInput({ label, opacity: _opacity, ...others }: FormInputProps) {
  const { number } = useStylesContext().styles.textFields.singleline;
  return (
    <BaseTextInput
      accessibilityLabel={label}
      {...others}
      textInput={{ ...others.textInput, keyboardType: 'number-pad' }}
      nativeTextInputStyles={number.textInput}
      getContainerStyle={underline}
      showClearButton={false}
      textInputOverrideStyles={CENTERED}
    />
  );
}
