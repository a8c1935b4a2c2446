import { useContext } from 'react';
import type { TextInputProps } from 'react-native';
import { BaseTextInput } from '@/components/textInputs/BaseTextInput';
import { ThemeContext, useStylesContext } from '@/theme';

interface Props extends Omit<TextInputProps, 'onChange' | 'onChangeText'> {
  label: string;
  onChange: (text: string) => void;
}

export function LoginField({ label, testID, accessibilityLabel, ...textInput }: Props) {
  const { colors } = useContext(ThemeContext).theme;
  const { singleline } = useStylesContext().styles.textFields;
  return (
    <BaseTextInput
      label={label}
      testID={testID}
      accessibilityLabel={accessibilityLabel}
      backgroundColor={colors.base}
      nativeTextInputStyles={singleline.text.textInput}
      getContainerStyle={(borderBottomColor) => ({ borderBottomColor })}
      textInput={{ editable: true, autoCorrect: false, ...textInput }}
    />
  );
}
