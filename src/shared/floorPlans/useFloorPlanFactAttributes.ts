import { useEventContext } from '@/database/eventContext';
import { useUserInfo } from '../people/useUserInfo';

/** What every fact about a floor plan says. */
export function useFloorPlanFactAttributes() {
  const { environment } = useEventContext();
  const { attendeeId = null } = useUserInfo();
  return (floorPlanId: string) => ({ environment, attendeeId, entity_id: floorPlanId });
}
