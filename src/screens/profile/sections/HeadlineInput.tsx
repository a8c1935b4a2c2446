import { useField, useForm } from 'react-final-form';
import { keepEmptyText, TextBoxFormInput } from '@/components/forms/formInputs';
import { useValidators } from '@/components/forms/useValidators';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { MAX_HEADLINE_LENGTH, type ProfileValues } from '../profileForm';

interface Props {
  /** A headline that was there may not be emptied. One that wasn't may stay empty. */
  isRequired: boolean;
  maxLength?: number;
  label?: string;
  readOnly?: boolean;
  testID: string;
}

const ROOMY = { minHeight: 176 };

/** The box for the headline, over the count of the characters that are left. */
export function HeadlineInput({ isRequired, maxLength = MAX_HEADLINE_LENGTH, ...box }: Props) {
  const { translate } = useLocale();
  const { requiredAndMaxLengthCheck } = useValidators();
  const { container } = useStylesContext().styles.profiles.headlineEdit;
  const hadHeadline = Boolean(useForm<ProfileValues>().getState().initialValues?.biography);
  const { input, meta } = useField<string>('biography', {
    parse: keepEmptyText,
    validate: (value) => requiredAndMaxLengthCheck(isRequired && hadHeadline, value, MAX_HEADLINE_LENGTH),
  });
  return (
    <TextBoxFormInput
      {...box}
      input={input}
      meta={meta}
      mode="outlined"
      textInputOverrideStyles={ROOMY}
      backgroundColor={container.backgroundColor}
      helperText={({ length }) =>
        translate('ProfileScreen-Bio-CharacterCountRemaining', {
          characterCount: MAX_HEADLINE_LENGTH - length,
        })
      }
      textInput={{ maxLength, accessibilityLabel: translate('EditProfile-Headline-AccessibilityLabel') }}
    />
  );
}
