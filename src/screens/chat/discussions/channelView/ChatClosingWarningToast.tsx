/*
 * Derives a countdown snackbar from the end of a chat and a stored dismissal. The current time
 * decides whether a warning is due, and a storage entry for this channel and end, read on each
 * focus, decides whether it may still appear. Nothing is rendered until storage has answered, nor
 * while the keyboard is visible. Dismissing writes the entry first and hides the snackbar
 * afterwards.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { useKeyboard } from '@/components/device/useKeyboard';
import { Snackbar } from '@/components/snackbar/Snackbar';
import { useNowAt } from '@/components/useNowAt';
import { useLocale } from '@/localization/LocaleContext';
import { keyValueStorage } from '@/platform/storage/keyValueStorage';
import { Logger } from '@/services/logging/logger';
import { getClosingWarning, getWarningTimes } from '../chatTimes';
import { discussionTestIds } from '../testIds';

interface Props {
  endDate: string;
  inputBoxHeight: number;
  channelId?: string;
}

const ABOVE_INPUT = 35;

const logger = new Logger('ChatClosingWarningToast');

/**
 * Shows how many minutes are left before the chat closes, until the user dismisses it. It appears again if the end
 * changes.
 */
export function ChatClosingWarningToast({ endDate, inputBoxHeight, channelId }: Props) {
  const { translate } = useLocale();
  const keyboard = useKeyboard();
  const warning = getClosingWarning(endDate, useNowAt(getWarningTimes(endDate)));
  const key = `${channelId}-${endDate}`;
  // Holds the key that is known not to be dismissed, rather than a boolean. When `endDate`
  // changes, the old key no longer equals `key`, so the previous answer isn't applied to the new
  // end.
  const [undismissedKey, setUndismissedKey] = useState<string>();

  useFocusEffect(
    useCallback(() => {
      // Since `catch` precedes `then`, a failed read continues with `stored` undefined, and the
      // warning is shown.
      keyValueStorage
        .getItem(key)
        .catch((error) => logger.error('An error occurred on load data from local storage.', error))
        .then((stored) => setUndismissedKey(stored ? undefined : key));
    }, [key]),
  );

  function dismiss(): void {
    // After a failed write the state is left alone, so the snackbar stays.
    keyValueStorage.setItem(key, 'dismissed').then(
      () => setUndismissedKey(undefined),
      (error) => logger.error('An error occurred on save data in local storage.', error),
    );
  }

  // `Snackbar` calls `onDismiss` when it becomes invisible, so it is removed instead.
  if (!warning || undismissedKey !== key || keyboard.visible) return null;
  return (
    <Snackbar
      visible
      title={translate('Chat-ClosingWarning-Title', { minutesLeft: warning.minutesLeft })}
      duration={warning.duration}
      action={{
        label: translate('Chat-ClosingWarning-DismissButton'),
        onPress: dismiss,
        testID: `${discussionTestIds.CLOSING_WARNING}-dismiss-button`,
      }}
      onDismiss={dismiss}
      verticalOffset={inputBoxHeight + ABOVE_INPUT}
      testID={discussionTestIds.CLOSING_WARNING}
    />
  );
}
