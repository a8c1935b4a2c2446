import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useMemo } from 'react';
import { StylesContext } from './contexts';
import type { DefaultStyles } from './defaultStyles';

/** The style tables of a screen: those of the key, else of the route that the component stands on. */
export function useStylesContext(styleOverrideKey?: string): { styles: DefaultStyles } {
  const { styles } = useContext(StylesContext);
  const route = useContext(NavigationRouteContext);
  const key = styleOverrideKey || route?.name || 'undefined';
  return useMemo(() => ({ styles: styles[key] as DefaultStyles }), [styles, key]);
}
