import { operatingSystem } from '../device/operatingSystem';

/**
 * For an animation that phones play without JavaScript, and that holds nothing else up. A browser has no such
 * driver and draws each frame itself.
 */
export const NATIVE_DRIVER = { useNativeDriver: operatingSystem !== 'web', isInteraction: false };
