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

// Inputs and buttons as fields of React Final Form: `<Field name="…">{(field) => <Input {...field} />}</Field>`.

type TextField = Pick<FieldRenderProps<string>, 'input' | 'meta'>;

type UnderlinedProps = TextField & Partial<FormInputProps> & Pick<FormInputProps, 'backgroundColor'>;

/**
 * The `parse` function of a field. By default, React Final Form turns an empty text into undefined, and the service
 * would keep the old text.
 */
export const keepEmptyText = (text: string): string => text;

function useBinding({ input, meta }: TextField, label?: string, own: TextInputSettings = {}) {
  const { mutators } = useForm();
  // A field that the user has left is touched, but must still show the error from the service.
  const problem: FieldMessage | string | undefined = (meta.touched && meta.error) || meta.submitError;
  useEffect(() => {
    // By the time the error arrives, screen readers have moved from the field to the button, so the error must be
    // announced.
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

/**
 * A text field with its label as the placeholder, until the user focuses the field or enters a text. With `useLabel`,
 * the label is always above the text.
 */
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

/** A text box that shows its error at once, in place of the helper text. */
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
