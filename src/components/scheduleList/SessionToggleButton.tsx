import { memo, useContext, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { Logger } from '@/services/logging/logger';
import { ThemeContext, useStylesContext } from '@/theme';
import { IconButton } from '../buttons/IconButton';
import { SmallSpinner } from '../spinners/SmallSpinner';
import { isAccidentalRepeatPress } from '../touches/repeatPress';

interface Props {
  isInSchedule: boolean;
  sessionName: string;
  /** Must tell the user about its failures, which this button only logs. */
  onSessionToggle?: () => Promise<unknown> | undefined;
  isDisabled?: boolean;
  testId?: string;
}

const logger = new Logger('SessionToggleButton');

/** A button that adds a session to the schedule or removes it. Meanwhile a spinner replaces the button. */
export const SessionToggleButton = memo(function SessionToggleButton({
  isInSchedule,
  sessionName,
  onSessionToggle,
  isDisabled,
  testId,
}: Props) {
  const { toggleSessionButton } = useStylesContext().styles.lists.session.item;
  const { platform } = useContext(ThemeContext).theme.colors;
  const { translate } = useLocale();
  const [isBusy, setIsBusy] = useState(false);

  async function toggle() {
    // Only removing ignores a repeated press. Adding may need one, since on iOS the first press only stops a list that
    // is still scrolling.
    if (isInSchedule && isAccidentalRepeatPress()) return;
    setIsBusy(true);
    try {
      await onSessionToggle?.();
    } catch (error) {
      logger.warn('Could not add or remove the session', error);
    } finally {
      setIsBusy(false);
    }
  }

  if (isBusy) {
    return (
      <View style={[toggleSessionButton, styles.centered]}>
        <SmallSpinner />
      </View>
    );
  }
  return (
    <IconButton
      iconName={isInSchedule ? 'remove_session_medium' : 'add_session_medium'}
      accessibilityLabel={translate(
        `SessionListItem-${isInSchedule ? 'Remove' : 'Add'}Button-Accessibility`,
        {
          sessionName,
        },
      )}
      disabled={isDisabled}
      backgroundColor={platform.disabled}
      hitSlop={16}
      onPress={toggle}
      style={toggleSessionButton}
      testID={testId}
    />
  );
});

const styles = StyleSheet.create({ centered: { alignItems: 'center', justifyContent: 'center' } });
