/** The system's pickers show and answer dates on the phone's own clock. */
export interface DateTimeChoice {
  value: Date;
  minimumDate?: Date;
  onPick: (date: Date) => void;
}

export interface InlineDateTimePickerProps extends DateTimeChoice {
  label: string;
  locale: string;
  color: string;
  /** From one choice to the next. */
  minuteInterval: 1 | 5;
}

export interface DateTimeDialog extends DateTimeChoice {
  display?: 'default' | 'spinner';
  onDismiss?: () => void;
}
