/**
 * Shortens a delay at random by up to half. Otherwise, all phones would reconnect at the same moments after an outage.
 */
export const withJitter = (delay: number): number => delay * (1 - Math.random() / 2);
