import { useEventContext } from '@/database/eventContext';
import { useUserInfo } from '../people/useUserInfo';

/** Returns a function that creates the attributes which all analytics facts about a floor plan have in common. */
export function useFloorPlanFactAttributes() {
  const { environment } = useEventContext();
  const { attendeeId = null } = useUserInfo();
  return (floorPlanId: string) => ({ environment, attendeeId, entity_id: floorPlanId });
}
