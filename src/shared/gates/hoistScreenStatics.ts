import hoistNonReactStatics from 'hoist-non-react-statics';
import { type ComponentType, createElement, memo } from 'react';

/**
 * Gives a gate the static members of the screen behind it, which navigators read, and a display name that contains the
 * screen's, for logs.
 */
export function hoistScreenStatics<Props, GateProps>(
  Screen: ComponentType<Props>,
  gateName: string,
  Gate: ComponentType<GateProps>,
): ComponentType<GateProps> {
  Gate.displayName = `${gateName}(${Screen.displayName || Screen.name || 'Component'})`;
  return hoistNonReactStatics(Gate, Screen);
}

/**
 * Keeps a screen from rendering again whenever its gate does: the gate's query mostly ends with an unchanged result.
 * `memo` gets a wrapper rather than the screen itself, because React 19.2 never updates the `useEffectEvent` callbacks
 * of a component that is memoized directly. Remove the wrapper when React does.
 */
export const memoizeScreen = <Props extends object>(Screen: ComponentType<Props>) =>
  memo((props: Props) => createElement(Screen, props)) as ComponentType<Props>;

/** Merges the props that a gate has received with those that it adds for its screen. */
export const mergeProps = <Props, Added>(given: Omit<Props, keyof Added>, added: Added): Props =>
  // TypeScript can't infer that both together are all of the screen's props.
  ({ ...given, ...added }) as unknown as Props;
