/*
 * Binds a text box to the form's biography field, validates its length and counts down the
 * characters that are left. Whether the headline may be empty depends on both the planner's rule
 * and the value the form started with.
 */
import { useField, useForm } from 'react-final-form';
import { keepEmptyText, TextBoxFormInput } from '@/components/forms/formInputs';
import { useValidators } from '@/components/forms/useValidators';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { MAX_HEADLINE_LENGTH, type ProfileValues } from '../profileForm';

interface Props {
  /** Whether a headline that was filled in can't be emptied. One that was empty may stay empty. */
  isRequired: boolean;
  maxLength?: number;
  label?: string;
  readOnly?: boolean;
  testID: string;
}

const ROOMY = { minHeight: 176 };

/** The text box for the headline, with the number of characters that are left. */
export function HeadlineInput({ isRequired, maxLength = MAX_HEADLINE_LENGTH, ...box }: Props) {
  const { translate } = useLocale();
  const { requiredAndMaxLengthCheck } = useValidators();
  const { container } = useStylesContext().styles.profiles.headlineEdit;
  // This reads the initial value, not the current one: otherwise, clearing the box would itself
  // lift the requirement. Null and an empty text both count as no headline.
  const hadHeadline = Boolean(useForm<ProfileValues>().getState().initialValues?.biography);
  // By default, react-final-form stores an emptied box as undefined; the custom parse replaces
  // that conversion.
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
