import SystemPicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import type { DateTimeDialog, InlineDateTimePickerProps } from './dateTimePickerProps';

/** Android has only dialogs. */
export function InlineDateTimePicker({ onPick, label, color, ...others }: InlineDateTimePickerProps) {
  return (
    <SystemPicker
      {...others}
      mode="datetime"
      display="compact"
      themeVariant="light"
      textColor={color}
      accentColor={color}
      accessibilityLabel={label}
      onValueChange={(_event, date) => onPick(date)}
    />
  );
}

/** Only on Android. */
export const openDateTimeDialog = (mode: 'date' | 'time', { onPick, ...dates }: DateTimeDialog): void =>
  DateTimePickerAndroid.open({ ...dates, mode, onValueChange: (_event, date) => onPick(date) });
