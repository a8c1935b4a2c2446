import { color } from '../styleReferences';
import { styleTable } from './styleTable';

export const fill = styleTable({ position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 });

export const cardShadow = styleTable({
  shadowColor: color('platform.surface2'),
  shadowOffset: { width: 0, height: 0 },
  shadowOpacity: 0.1,
  shadowRadius: 4,
  elevation: 1,
});
