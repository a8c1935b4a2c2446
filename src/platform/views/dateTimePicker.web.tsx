import dayjs from 'dayjs';
import type { DateTimeChoice, InlineDateTimePickerProps } from './dateTimePickerProps';

const write = (date: Date) => dayjs(date).format('YYYY-MM-DDTHH:mm');

export function InlineDateTimePicker(props: InlineDateTimePickerProps) {
  const { value, minimumDate, minuteInterval, onPick, label, locale, color } = props;
  const step = minuteInterval * 60_000;
  return (
    <input
      type="datetime-local"
      aria-label={label}
      lang={locale}
      value={write(value)}
      min={minimumDate && write(minimumDate)}
      step={step / 1000}
      style={{ color, font: '16px system-ui', padding: 8 }}
      onChange={({ target }) => {
        // Rounds the date, because `step` doesn't restrict typed values.
        const picked = Math.round(new Date(target.value).getTime() / step) * step;
        if (!Number.isNaN(picked)) onPick(new Date(picked));
      }}
    />
  );
}

export function openDateTimeDialog(_mode: 'date' | 'time', _choice: DateTimeChoice): void {
  throw new Error('Only Android picks dates in a dialog');
}
