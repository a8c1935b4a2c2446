import { type ComponentProps, useEffect } from 'react';
import { type FieldRenderProps, useForm } from 'react-final-form';
import { announce } from '@/platform/device/accessibility';
import { RadioButtonGroup } from '../buttons/RadioButtonGroup';
import type { TextInputSettings } from '../textInputs/BaseTextInput';
import {
  type FormInputProps,
  NewUnderlinedNumberInput,
  NewUnderlinedTextInput,
  TextBox,
} from '../textInputs/textInputPresets';
import type { FieldMessage } from './validators';

// The controls of the library as fields of a form: `<Field name="…">{(field) => <Input {...field} />}</Field>`.

type TextField = Pick<FieldRenderProps<string>, 'input' | 'meta'>;

type UnderlinedProps = TextField & Partial<FormInputProps> & Pick<FormInputProps, 'backgroundColor'>;

/** A field's `parse`. Without it the form drops an emptied text, and the service keeps the old one. */
export const keepEmptyText = (text: string): string => text;

function useBinding({ input, meta }: TextField, label?: string, own: TextInputSettings = {}) {
  const { mutators } = useForm();
  // A field that was left is touched, and must still show what the service has against it.
  const problem: FieldMessage | string | undefined = (meta.touched && meta.error) || meta.submitError;
  useEffect(() => {
    // Whoever listens to the screen is past the field by then, on the button.
    if (meta.submitError) announce(meta.submitError);
  }, [meta.submitError]);
  const textInput: TextInputSettings = {
    editable: !meta.submitting,
    returnKeyType: 'next',
    ...own,
    value: input.value,
    onFocus: (event) => {
      input.onFocus();
      own.onFocus?.(event);
    },
    onBlur: () => input.onBlur(),
    onChange: (text) => {
      mutators.removeSubmitError?.(input.name);
      input.onChange(text);
    },
  };
  return { textInput, errorMessage: typeof problem === 'function' ? problem(label) : problem };
}

/** Its label stands in the empty field until somebody turns to it, unless `useLabel` keeps it above. */
export function UnderlinedTextFormInput({
  input,
  meta,
  label,
  useLabel = false,
  textInput,
  ...others
}: UnderlinedProps & { useLabel?: boolean }) {
  const showsLabel = useLabel || meta.active || input.value !== '';
  const settings = { placeholder: showsLabel ? '' : label, ...textInput };
  const binding = useBinding({ input, meta }, label, settings);
  return (
    <NewUnderlinedTextInput
      accessibilityLabel={label}
      {...others}
      {...binding}
      label={showsLabel ? label : undefined}
    />
  );
}

export function UnderlinedNumberFormInput({ input, meta, textInput, ...others }: UnderlinedProps) {
  const binding = useBinding({ input, meta }, others.label, textInput);
  return <NewUnderlinedNumberInput {...others} {...binding} />;
}

type TextBoxProps = TextField &
  Omit<ComponentProps<typeof TextBox>, 'helperText'> & {
    readOnly?: boolean;
    helperText?: (value: string) => string;
  };

/** Says what is wrong with its text at once, in place of the helper text. */
export function TextBoxFormInput({ input, meta, readOnly, helperText, textInput, ...others }: TextBoxProps) {
  const problem: FieldMessage | undefined = meta.error;
  return (
    <TextBox
      {...others}
      error={Boolean(problem)}
      helperText={problem?.(others.label) ?? helperText?.(input.value)}
      textInput={{ autoCorrect: true, editable: !readOnly, value: input.value, ...textInput }}
      onChangeText={input.onChange}
    />
  );
}

export function RadioButtonFormInput<Value>({
  input,
  ...others
}: Pick<FieldRenderProps<Value>, 'input'> &
  Omit<ComponentProps<typeof RadioButtonGroup<Value>>, 'selectedValue' | 'onSelect'>) {
  return <RadioButtonGroup {...others} selectedValue={input.value} onSelect={input.onChange} />;
}
