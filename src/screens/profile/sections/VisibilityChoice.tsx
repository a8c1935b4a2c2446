import type { FieldRenderProps } from 'react-final-form';
import type { StyleProp, ViewStyle } from 'react-native';
import { RadioButtonFormInput } from '@/components/forms/formInputs';
import { useLocale } from '@/localization/LocaleContext';

interface Props<Value> extends Pick<FieldRenderProps<Value>, 'input'> {
  visible: Value;
  hidden: Value;
  style?: StyleProp<ViewStyle>;
  optionTestIds?: [visible: string, hidden: string];
  testID: string;
}

export function VisibilityChoice<Value>({
  input,
  visible,
  hidden,
  style,
  optionTestIds = ['visible-option', 'hidden-option'],
  testID,
}: Props<Value>) {
  const { translate } = useLocale();
  return (
    <RadioButtonFormInput
      input={input}
      options={[
        { label: translate('ProfileScreen-Visibility-Visible'), value: visible, testID: optionTestIds[0] },
        { label: translate('ProfileScreen-Visibility-Hidden'), value: hidden, testID: optionTestIds[1] },
      ]}
      style={{ container: style }}
      testID={testID}
    />
  );
}
