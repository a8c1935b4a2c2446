/*
 * Builds functions that add the state colors of a pressable surface to a token set. Each function
 * returns a new set with one more entry under `backgroundColor`, and `compose` runs them from left
 * to right, so a later surface with the same name replaces an earlier one.
 */
import type { TokenSet } from './formulas';
import type { NominalContrast } from './nominalContrasts';

export type SurfaceState = 'base' | 'hover' | 'active' | 'focus' | 'disabled' | 'surface';

type ShadeName = `${'neutral' | 'interactive'}.${NominalContrast}`;

/** A type of pressable surface, with a shade for each of its states. */
export interface SurfaceContext {
  name: string;
  states: { [State in SurfaceState]?: ShadeName };
}

type TokenSetFunction = <Tokens extends TokenSet>(tokens: Tokens) => Tokens;

function shadeOf({ colors }: TokenSet, shade: ShadeName): string {
  // 'neutral.15' becomes ['neutral', '15']. The step is a string at run time, which still finds
  // the numeric key.
  const [label, step] = shade.split('.') as ['neutral' | 'interactive', NominalContrast];
  return colors[label][step];
}

export const genSurfaceContextFn =
  ({ name, states }: SurfaceContext): TokenSetFunction =>
  (tokens) => {
    const colors = Object.entries(states).map(([state, shade]) => [state, shadeOf(tokens, shade)]);
    return {
      ...tokens,
      backgroundColor: { ...tokens.backgroundColor, [name]: Object.fromEntries(colors) },
    };
  };

export const compose =
  (...functions: TokenSetFunction[]): TokenSetFunction =>
  (tokens) =>
    functions.reduce((result, apply) => apply(result), tokens);
