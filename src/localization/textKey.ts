import type english from './catalogues/en-US.json';

declare const fromData: unique symbol;

type KeyFromData = string & { readonly [fromData]: true };

/** A key for `translate`: one from the English catalogue, or the result of `keyFromData`. */
export type TextKey = keyof typeof english | KeyFromData;

/**
 * Makes a key from a document or a service valid for `translate`, as in `translate(keyFromData(goal.name))`. A key
 * without a text is shown as it is. Don't use this function for keys in the code, since the compiler would no longer
 * find typos.
 */
export const keyFromData = (key: string) => key as KeyFromData;
