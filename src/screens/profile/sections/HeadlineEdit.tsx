/*
 * Shows the headline section of the profile form, as plain text when the planner has locked it and
 * as a text box otherwise. Both variants read the form's biography field, so they must be rendered
 * inside a react-final-form form.
 */
import { Field } from 'react-final-form';
import { Text } from 'react-native';
import type { FieldGroupRules } from '@/components/profile/editing/cardFields';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { profileTestIds } from '../testIds';
import { HeadlineInput } from './HeadlineInput';
import { SectionBox } from './SectionBox';

/**
 * Without rules the headline is editable and optional. The locked variant registers no validator,
 * so a locked headline can't block saving here.
 */
export function HeadlineEdit({ rules }: { rules?: FieldGroupRules }) {
  const { translate } = useLocale();
  const { restrictedHeadline } = useStylesContext().styles.profiles.headlineEdit;
  return (
    <SectionBox
      title={translate('Profile-Bio-Label')}
      description={translate('Profile-Bio-Description')}
      readOnly={rules?.readOnly}
      testID="profile-bio"
    >
      {rules?.readOnly ? (
        <Field<string> name="biography">
          {({ input }) => (
            <Text style={restrictedHeadline} testID="profile-bio-readonly">
              {input.value}
            </Text>
          )}
        </Field>
      ) : (
        <HeadlineInput
          isRequired={rules?.fields?.biography?.valueRequired === true}
          testID={profileTestIds.HEADLINE_INPUT}
        />
      )}
    </SectionBox>
  );
}
