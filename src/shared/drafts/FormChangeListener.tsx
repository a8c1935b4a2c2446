import { FormSpy } from 'react-final-form';

/** Reports the values of the form around it whenever people have changed them. */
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
