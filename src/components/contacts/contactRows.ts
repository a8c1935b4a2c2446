import { initial } from '../avatar/getInitials';

/** Returns the number of lines in a row, including the optional ones. */
export const calcLines = (optional1?: string | null, optional2?: string | null): number =>
  1 + [optional1, optional2].filter(Boolean).length;

/** Returns the first letter in upper case. Without a text, returns a space, which keeps the width of the column. */
export const generateUppercaseHeaderLetter = (text?: string | null): string => initial(text) || ' ';
