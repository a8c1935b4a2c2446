import type english from './catalogues/en-US.json';

declare const fromData: unique symbol;

type KeyFromData = string & { readonly [fromData]: true };

/** What `translate` takes: a key of the English catalogue, or one that `keyFromData` vouches for. */
export type TextKey = keyof typeof english | KeyFromData;

/**
 * For a key that only a document or a service knows, such as a goal's name or a planner's own key:
 * `translate(keyFromData(goal.name))`. Where no dictionary has it, it shows as it is. Never for a key that
 * stands in the code, whose typo would go unnoticed.
 */
export const keyFromData = (key: string) => key as KeyFromData;
