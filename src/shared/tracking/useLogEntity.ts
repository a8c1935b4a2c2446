import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { useEventContext } from '@/database/eventContext';
import { recordMetric } from '@/services/reporting/metrics';

/**
 * Reports to the monitoring service, whenever the user leaves the calling screen, which entity it showed: for example,
 * `{ session: { id } }`. If the entity changes while the same event is open, the first one is still reported.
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
