import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useMemo } from 'react';
import { StylesContext } from './contexts';
import type { DefaultStyles } from './defaultStyles';

/** Returns the style tables for this key, or else for the route of the component. */
export function useStylesContext(styleOverrideKey?: string): { styles: DefaultStyles } {
  const { styles } = useContext(StylesContext);
  const route = useContext(NavigationRouteContext);
  const key = styleOverrideKey || route?.name || 'undefined';
  return useMemo(() => ({ styles: styles[key] as DefaultStyles }), [styles, key]);
}
