/** Leaves half of a pause to chance: after an outage, phones that all wait alike would return in step. */
export const withJitter = (pause: number): number => pause * (1 - Math.random() / 2);
