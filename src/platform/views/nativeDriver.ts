import { operatingSystem } from '../device/operatingSystem';

/**
 * Configuration for animations that phones run without JavaScript, and that nothing else waits for. Browsers have no
 * native driver, so JavaScript computes each frame there.
 */
export const NATIVE_DRIVER = { useNativeDriver: operatingSystem !== 'web', isInteraction: false };
