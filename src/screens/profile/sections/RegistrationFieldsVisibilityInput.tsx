/*
 * Lists registration answers under a visible-or-hidden choice that is bound to the form's
 * registrationFieldVisibility field. The answers stay on screen whichever option is chosen; only
 * their colours change.
 */
import { useContext } from 'react';
import { useField } from 'react-final-form';
import { StyleSheet, Text, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { getTextColor, ThemeContext } from '@/theme';
import { SectionBox } from './SectionBox';
import { VisibilityChoice } from './VisibilityChoice';

interface Props {
  /**
   * The questionId and the texts in values serve as React keys, so ids must be unique in the list
   * and texts unique within one question.
   */
  registrationData?: readonly { questionId: string; filterName: string; values: readonly string[] }[];
  testID?: string;
}

/**
 * Only the component gallery shows this: the attendee's answers from the registration, and the choice whether the
 * profile shows them.
 */
export function RegistrationFieldsVisibilityInput({
  registrationData,
  testID = 'profile-registration-questions-visibility',
}: Props) {
  const { translate } = useLocale();
  const { theme } = useContext(ThemeContext);
  const { input } = useField<boolean>('registrationFieldVisibility');
  // Only an empty list hides the section. When the data is undefined, the title and the choice
  // still appear, without answers. The return has to stay below the hooks, which React needs to
  // run in the same order on every render.
  if (registrationData?.length === 0) return null;

  const { disabled, surface2 } = theme.colors.platform;
  const headingColor = getTextColor(theme, disabled, input.value ? 70 : 50);
  // Hidden answers take the weaker heading colour, so they look dimmed.
  const answerColor = input.value ? surface2 : headingColor;
  return (
    <SectionBox
      title={translate('Profile-Edit-Registration-Title')}
      description={translate('Profile-Edit-Registration-Description')}
      testID={testID}
    >
      <VisibilityChoice<boolean> input={input} visible hidden={false} testID={`${testID}-radio-buttons`} />
      {registrationData?.map(({ questionId, filterName, values }) => (
        <View key={questionId} style={styles.answer}>
          <Text style={[theme.text.caption1, { color: headingColor }]}>{filterName}</Text>
          {values.map((value) => (
            <Text key={value} style={[theme.text.body1, { color: answerColor }]}>
              {values.length > 1 ? `• ${value}` : value}
            </Text>
          ))}
        </View>
      ))}
    </SectionBox>
  );
}

const styles = StyleSheet.create({ answer: { marginTop: 16, gap: 4 } });
