/*
 * Renders the button that adds or removes a session and shows it as loading until the caller's
 * promise settles. The button never flips by itself: its label and look follow the enrolled prop,
 * so they change once the caller passes a new value.
 */
import { useContext, useState } from 'react';
import { StyleSheet } from 'react-native';
import { ContainedButton } from '@/components/buttons/ContainedButton';
import { TextButton } from '@/components/buttons/TextButton';
import { isAccidentalRepeatPress } from '@/components/touches/repeatPress';
import { useLocale } from '@/localization/LocaleContext';
import { Logger } from '@/services/logging/logger';
import { ThemeContext, useStylesContext } from '@/theme';

interface Props {
  enrolled: boolean;
  disabled?: boolean;
  onAddOrRemoveSession: () => Promise<void>;
}

const logger = new Logger('SessionEnrollmentToggle');

export function SessionEnrollmentToggle({ enrolled, disabled = false, onAddOrRemoveSession }: Props) {
  const { translate } = useLocale();
  const { action } = useContext(ThemeContext).theme.colors;
  const { enrollmentContainer } = useStylesContext().styles.detailScreens.sessionDetail;
  const [isBusy, setIsBusy] = useState(false);

  const toggle = () => {
    // Comes first, so that an ignored press neither starts a second request nor touches the
    // loading state.
    if (isAccidentalRepeatPress()) return;
    setIsBusy(true);
    // A rejection is logged and goes no further, and the loading state ends either way.
    onAddOrRemoveSession()
      .catch((error) => logger.error('Could not add or remove the session', error))
      .finally(() => setIsBusy(false));
  };

  // The const assertion keeps the two literal keys in the type instead of widening it to string.
  const key = `Schedule-SessionDetail-${enrolled ? 'UnenrollmentButton' : 'EnrollmentButton'}` as const;
  const button = { label: translate(key), testID: key, loading: isBusy, disabled, onPress: toggle };
  // A disabled button has the contained look even if the user is enrolled.
  return enrolled && !disabled ? (
    <TextButton {...button} style={[enrollmentContainer, layout.outline, { borderColor: action }]} />
  ) : (
    <ContainedButton {...button} backgroundColor={action} style={enrollmentContainer} />
  );
}

const layout = StyleSheet.create({
  outline: { borderWidth: 2, borderStyle: 'solid' },
});
