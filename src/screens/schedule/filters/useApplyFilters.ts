/*
 * Handles the press that confirms a filter selection, from ignoring double presses to saving and
 * closing. The caller passes the stored filters once and its own choice on each press, and gets
 * back the submitting state for its button.
 */
import { useRef, useState } from 'react';
import { track } from '@/account/analytics/track';
import { useCloseFilters } from '@/components/filters/useCloseFilters';
import { useEventContext } from '@/database/eventContext';
import { Logger } from '@/services/logging/logger';
import { useFailureAlert } from '@/shared/alerts/useFailureAlert';
import type { ScheduleFilters } from '@/shared/sessions/scheduleFilters';
import { useSaveScheduleFilters } from './useScheduleFilters';

/** Milliseconds after a press during which further presses are ignored. */
const VIEW_SESSION_DEBOUNCE_DURATION = 500;

/**
 * Used for analytics only. Without a type, as in the menu of groups, nothing is tracked.
 */
type FilterType = 'date' | 'time' | 'category' | 'speakers' | 'locations' | 'custom';

const logger = new Logger('ScheduleFilters');

/**
 * Returns the handler for "View sessions". It merges the screen's selection into the stored filters, saves them, and
 * then closes the filter screens.
 */
export function useApplyFilters(stored: ScheduleFilters, filterType?: FilterType) {
  const { eventId } = useEventContext();
  const showFailure = useFailureAlert();
  const store = useSaveScheduleFilters();
  const onClose = useCloseFilters();
  const [submitting, setSubmitting] = useState(false);
  const lastPress = useRef(0);

  async function apply(choice: ScheduleFilters): Promise<void> {
    // Ignored presses also restart the interval: of presses at 0, 400 and 800 ms only the first
    // counts. The initial 0 lets the first press through.
    const isRepeated = Date.now() - lastPress.current < VIEW_SESSION_DEBOUNCE_DURATION;
    lastPress.current = Date.now();
    if (isRepeated) return;

    const appliedFilters = { ...stored, ...choice };
    if (filterType === 'category')
      track({ id: 'schedule_filter_selected', filterType, appliedFilters }, eventId);
    if (filterType) track({ id: 'schedule_filter_performed', filterType, appliedFilters }, eventId);
    setSubmitting(true);
    try {
      // Unchanged filters skip the save but still close the screens. Closing comes after the save,
      // so a failure leaves the screen open with the selection and shows the alert.
      if (JSON.stringify(appliedFilters) !== JSON.stringify(stored)) await store(appliedFilters);
      onClose();
    } catch (error) {
      logger.error('Could not store the filters', error);
      showFailure();
    } finally {
      setSubmitting(false);
    }
  }

  return { apply, submitting, onClose };
}
