/** Leaves half of a pause to chance: after an outage, phones that all wait alike would return in step. */
export const withJitter = (delay: number): number => delay * (1 - Math.random() / 2);
