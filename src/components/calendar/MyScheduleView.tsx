/*
 * Chooses between three views of the schedule: a placeholder while loading, an empty state without
 * dates, or the date chips with the selected day below. The day itself comes in as `children`, so
 * this code never sees its items. Date properties pass through untouched from the caller to the
 * chips, and a selected date goes back through `onDateSelect`.
 */
import { type ComponentProps, type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { LightSurfaceThemeProvider } from '../blocks/BlockThemeProvider';
import { FAB } from '../buttons/FAB';
import { CalendarListPlaceHolder } from '../placeholders/calendarPlaceholders';
import { DelayedPlaceholder } from '../placeholders/DelayedPlaceholder';
import { DatePickerChipList } from './DatePickerChipList';
import { EmptySchedule } from './scheduleStates';
import { calendarTestIds } from './testIds';

interface DateHeaderProps extends Omit<ComponentProps<typeof DatePickerChipList>, 'onSelect' | 'testID'> {
  onDateSelect: (date: string) => void;
  children?: ReactNode;
}

/**
 * The same background goes to the container and, within `picker`, to the chips, so that no edge
 * shows between them.
 */
function ScheduleDateHeader({ onDateSelect, children, ...picker }: DateHeaderProps) {
  const { container, datePicker } = useStylesContext().styles.screens.schedule.base;
  return (
    <View style={[container, { backgroundColor: picker.backgroundColor }]}>
      <View style={datePicker}>
        <DatePickerChipList {...picker} onSelect={onDateSelect} />
      </View>
      {children}
    </View>
  );
}

/**
 * Callers can't set the background, because the view takes it from its own styles.
 */
interface Props extends Omit<DateHeaderProps, 'backgroundColor'> {
  loading?: boolean;
  isAllSessionsVisible?: boolean;
  canCreateAppointment?: boolean;
  onCreateAppointmentButtonPress?: () => void;
}

/**
 * The attendee's schedule: chips to select a day, and below them the selected day. Shows a placeholder while loading,
 * and an empty state if there are no days.
 */
export function MyScheduleView({
  loading,
  isAllSessionsVisible,
  canCreateAppointment,
  onCreateAppointmentButtonPress,
  ...days
}: Props) {
  // These hooks stand above the early return for loading, since React needs the same hooks in the
  // same order in each render. The styles are read outside the light surface provider below, so
  // they come from the surrounding theme.
  const { container, plusFloatingButton } = useStylesContext().styles.screens.schedule.mySchedule;
  const { translate } = useLocale();
  // React calls `Date.now` once, for the first render, and keeps the result. Calling it in each
  // render would move the start of the placeholder's delay forward every time.
  const [openedAt] = useState(Date.now);
  if (loading) {
    return (
      <DelayedPlaceholder since={openedAt}>
        <CalendarListPlaceHolder />
      </DelayedPlaceholder>
    );
  }
  // Shared by the empty and the filled schedule, so an attendee can create the first appointment
  // too. It is absent while loading.
  const createButton = canCreateAppointment && (
    <View style={plusFloatingButton}>
      <FAB
        iconName="add_2"
        size="small"
        accessibilityLabel={translate('Universal-Create')}
        onPress={onCreateAppointmentButtonPress}
        testID={calendarTestIds.CREATE_BUTTON}
      />
    </View>
  );
  // `children` is part of `days` and is drawn by the header component, so the empty state doesn't
  // show it.
  return days.dates.length > 0 ? (
    <LightSurfaceThemeProvider>
      <ScheduleDateHeader {...days} backgroundColor={container.backgroundColor} />
      {createButton}
    </LightSurfaceThemeProvider>
  ) : (
    <>
      <EmptySchedule title="Schedule-AllSessions-Empty-Header" isAllSessionsVisible={isAllSessionsVisible} />
      {createButton}
    </>
  );
}
