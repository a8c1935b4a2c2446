import SystemPicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import type { DateTimeDialog, InlineDateTimePickerProps } from './dateTimePickerProps';

/** Picker within a screen. Not for Android, which only has dialogs. */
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

/** Opens the system's dialog for a date or a time. Android only. */
export const openDateTimeDialog = (mode: 'date' | 'time', { onPick, ...dates }: DateTimeDialog): void =>
  DateTimePickerAndroid.open({ ...dates, mode, onValueChange: (_event, date) => onPick(date) });
