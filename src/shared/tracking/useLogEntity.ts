import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { useEventContext } from '@/database/eventContext';
import { recordMetric } from '@/services/reporting/metrics';

/**
 * Tells the monitoring service, whenever people leave the calling screen, which entity it showed: `entity` is
 * `{ session: { id } }`, say. What the screen showed first for the event counts.
 */
export function useLogEntity(entity: Record<string, unknown>, actionName: string): void {
  const { environment, eventId } = useEventContext();
  const shown = useRef({ eventId, entity, actionName });
  if (shown.current.eventId !== eventId) shown.current = { eventId, entity, actionName };

  useFocusEffect(
    useCallback(
      () => () => {
        const { eventId: id, entity: fields, actionName: name } = shown.current;
        recordMetric(name, { environment, core: { event: { id, ...fields } } }, true);
      },
      [environment],
    ),
  );
}
