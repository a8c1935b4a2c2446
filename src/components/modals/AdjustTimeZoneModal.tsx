import { useRef, useState } from 'react';
import { getTimezoneName } from '@/localization/dates/getTimezoneName';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { RadioButtonGroup, type RadioOption } from '../buttons/RadioButtonGroup';
import { ConfirmationModal } from './ConfirmationModal';

export type TimezonePreference = 'event' | 'device';

interface Props {
  currentPreference?: string;
  onAdjustPreference: (preference: TimezonePreference) => void;
  /** Closes the modal. */
  dismissAlert: () => void;
  styleOverrideKey?: string;
}

export function useTimezoneOptions(): RadioOption<TimezonePreference>[] {
  const { locale, translate, eventTimezone, eventStartDate, timezoneLabels } = useLocale();
  return [
    {
      label: translate('Time-Zone-Adjust-Modal-Option-Event', {
        timezone: getTimezoneName(locale, eventTimezone, 'short', timezoneLabels, eventStartDate),
      }),
      value: 'event',
      testID: 'event-timezone-radio-button',
    },
    {
      label: translate('Time-Zone-Adjust-Modal-Option-Device'),
      value: 'device',
      testID: 'device-timezone-radio-button',
    },
  ];
}

/** A dialog that asks users whether to show times in the event's or the phone's time zone. */
export function AdjustTimeZoneModal({
  currentPreference,
  onAdjustPreference,
  dismissAlert,
  styleOverrideKey,
}: Props) {
  const { translate } = useLocale();
  const options = useTimezoneOptions();
  const { radioButtons } = useStylesContext(styleOverrideKey).styles.modals.adjustTimezoneModal;
  const [preference, setPreference] = useState<TimezonePreference>(
    currentPreference === 'device' ? 'device' : 'event',
  );
  const isAnswered = useRef(false);

  const answer = (isAdjusted: boolean) => {
    if (isAnswered.current) return;
    isAnswered.current = true;
    if (isAdjusted) onAdjustPreference(preference);
    dismissAlert();
  };

  return (
    <ConfirmationModal
      headerText={translate('Time-Zone-Adjust-Modal-Header')}
      bodyText={translate('Time-Zone-Adjust-Modal-Body')}
      options={[
        {
          label: translate('Universal-Cancel'),
          testID: 'timezone-adjust-cancel-button',
          onPress: () => answer(false),
        },
        {
          label: translate('Time-Zone-Button-Adjust'),
          testID: 'time-zone-adjust-button',
          onPress: () => answer(true),
        },
      ]}
    >
      <RadioButtonGroup<TimezonePreference>
        column
        style={radioButtons}
        selectedValue={preference}
        onSelect={setPreference}
        options={options}
      />
    </ConfirmationModal>
  );
}
