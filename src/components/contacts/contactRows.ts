import { initial } from '../avatar/getInitials';

/** How many lines a row has, with its optional ones. */
export const calcLines = (optional1?: string | null, optional2?: string | null): number =>
  1 + [optional1, optional2].filter(Boolean).length;

/** A blank keeps the column's width when there is nothing to take a letter from. */
export const generateUppercaseHeaderLetter = (text?: string | null): string => initial(text) || ' ';
