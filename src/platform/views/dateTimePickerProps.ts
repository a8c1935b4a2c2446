/** Properties of all pickers, which show and return dates in the phone's time zone. */
export interface DateTimeChoice {
  value: Date;
  minimumDate?: Date;
  onPick: (date: Date) => void;
}

export interface InlineDateTimePickerProps extends DateTimeChoice {
  label: string;
  locale: string;
  color: string;
  /** Interval between the selectable minutes. */
  minuteInterval: 1 | 5;
}

export interface DateTimeDialog extends DateTimeChoice {
  display?: 'default' | 'spinner';
  onDismiss?: () => void;
}
