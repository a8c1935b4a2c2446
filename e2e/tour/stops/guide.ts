import type { Stops } from '../stop';

export const stops: Stops = {
  guide: { at: 'guide/guide', shows: 'Plan your day' },
};
