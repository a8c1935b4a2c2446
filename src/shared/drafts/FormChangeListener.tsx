import { FormSpy } from 'react-final-form';

/** Calls `onChange` with the values of the surrounding React Final Form whenever the user changes them. */
export function FormChangeListener<Values extends object>({
  onChange,
}: {
  onChange: (values: Values) => void;
}) {
  return (
    <FormSpy<Values>
      subscription={{ values: true, modified: true }}
      onChange={({ values, modified }) => {
        if (Object.values(modified ?? {}).some(Boolean)) onChange(values);
      }}
    />
  );
}
