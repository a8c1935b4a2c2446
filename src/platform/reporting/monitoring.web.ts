import type { Monitoring } from './monitoring';

/** Only phones are monitored. */
export const monitoring: Monitoring | undefined = undefined;
