import type { Stops } from '../stop';

export const stops: Stops = {
  name: { at: 'login', shows: { visitor: 'First name' } },
};
