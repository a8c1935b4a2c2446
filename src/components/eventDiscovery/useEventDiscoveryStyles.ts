/*
 * Picks the event discovery screens' styles out of the styles context.
 */
import { useStylesContext } from '@/theme';

export const useEventDiscoveryStyles = () => useStylesContext().styles.eventDiscoveryScreens;
