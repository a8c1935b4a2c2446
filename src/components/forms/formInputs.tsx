import type { ComponentProps } from 'react';
import { type FieldRenderProps, useForm } from 'react-final-form';
import { RadioButtonGroup } from '../buttons/RadioButtonGroup';
import type { TextInputSettings } from '../textInputs/BaseTextInput';
import {
  type FormInputProps,
  NewUnderlinedNumberInput,
  NewUnderlinedTextInput,
} from '../textInputs/textInputPresets';
import type { FieldMessage } from './validators';

// The controls of the library as fields of a form: `<Field name="…">{(field) => <Input {...field} />}</Field>`.

type TextField = Pick<FieldRenderProps<string>, 'input' | 'meta'>;

type UnderlinedProps = TextField & Partial<FormInputProps> & Pick<FormInputProps, 'backgroundColor'>;

function useBinding({ input, meta }: TextField, label?: string, own: TextInputSettings = {}) {
  const { mutators } = useForm();
  // A field that was left is touched, and must still show what the service has against it.
  const problem: FieldMessage | string | undefined = (meta.touched && meta.error) || meta.submitError;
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
  return <NewUnderlinedNumberInput {...others} {...useBinding({ input, meta }, others.label, textInput)} />;
}

export function RadioButtonFormInput<Value>({
  input,
  ...others
}: Pick<FieldRenderProps<Value>, 'input'> &
  Omit<ComponentProps<typeof RadioButtonGroup<Value>>, 'selectedValue' | 'onSelect'>) {
  return <RadioButtonGroup {...others} selectedValue={input.value} onSelect={input.onChange} />;
}
