import { toError } from '@/services/errors';
import { Logger } from '@/services/logging/logger';
import { PX_CUSTOM_OBJECTS } from './resourceKeys';
import {
  type EntityTranslations,
  getEntityTexts,
  overrideDescriptionField,
  overrideTexts,
  pickFilledFields,
  type Translatable,
} from './texts';

const logger = new Logger('translationsOverrides/overrideInteractiveFloorPlans');

interface Marker extends Translatable {
  location?: object | null;
}

interface FloorPlan extends Translatable {
  markers?: Marker[] | null;
}

export function overrideInteractiveFloorPlan<Plan extends FloorPlan>(
  plan: Plan,
  translations: EntityTranslations,
): Plan {
  try {
    const translated = overrideTexts(plan, {
      name: getEntityTexts(translations, plan.id)[PX_CUSTOM_OBJECTS.interactiveFloorPlanName],
      ...overrideDescriptionField(plan, translations, PX_CUSTOM_OBJECTS.interactiveFloorPlanDescription),
    });
    const markers = plan.markers?.map((marker) => overrideMarker(marker, translations));
    return markers ? { ...translated, markers } : translated;
  } catch (failure) {
    logger.error('Error overriding floor plan data', toError(failure));
    return { ...plan };
  }
}

export const overrideInteractiveFloorPlans = <Plan extends FloorPlan>(
  plans: Plan[],
  translations: EntityTranslations,
): Plan[] => plans.map((plan) => overrideInteractiveFloorPlan(plan, translations));

/** Translates a marker. Its translations include the name of its location. */
function overrideMarker(marker: Marker, translations: EntityTranslations): Marker {
  const { id, location } = marker;
  const translated = overrideTexts(
    marker,
    overrideDescriptionField(marker, translations, PX_CUSTOM_OBJECTS.interactiveFloorPlanMarkerDescription),
  );
  if (!location) return translated;
  const name = getEntityTexts(translations, id)[PX_CUSTOM_OBJECTS.interactiveFloorPlanMarkerLocationName];
  return { ...translated, location: overrideTexts(location, pickFilledFields(location, { name })) };
}
