import hoistNonReactStatics from 'hoist-non-react-statics';
import { type ComponentType, createElement, memo } from 'react';

/** Lets a gate pass for the screen behind it: navigators read a screen's static members, and logs its name. */
export function hoistScreenStatics<Props, GateProps>(
  Screen: ComponentType<Props>,
  gateName: string,
  Gate: ComponentType<GateProps>,
): ComponentType<GateProps> {
  Gate.displayName = `${gateName}(${Screen.displayName || Screen.name || 'Component'})`;
  return hoistNonReactStatics(Gate, Screen);
}

/**
 * A gate draws again when its query ends, mostly with the answer that it had. The screen need not. It stays a
 * component of its own, as React 19.2 never renews the effect events of one that is memoized itself.
 */
export const memoizeScreen = <Props extends object>(Screen: ComponentType<Props>) =>
  memo((props: Props) => createElement(Screen, props)) as ComponentType<Props>;

/** The properties of the screen: what the gate was given, and what it adds. */
export const mergeProps = <Props, Added>(given: Omit<Props, keyof Added>, added: Added): Props =>
  // TypeScript can't tell that the two make up the whole.
  ({ ...given, ...added }) as unknown as Props;
