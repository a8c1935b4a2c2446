import { useContext } from 'react';
import { getTextColor, ThemeContext } from '@/theme';

/**
 * Opacities of the parts of a text field, in percent. The color of all parts is the one that contrasts with the
 * background.
 */
export interface TextInputOpacity {
  borderFocused?: number;
  borderUnfocused?: number;
  selection?: number;
  placeholderText?: number;
  label?: number;
  helperMessage?: number;
  /** Replaces all other opacities while the field can't be edited. */
  disabled?: number;
}

export const defaultOpacity: TextInputOpacity = {
  borderFocused: 100,
  borderUnfocused: 50,
  selection: 50,
  placeholderText: 65,
  label: 70,
  helperMessage: 70,
  disabled: 50,
};

/** For fields that can't be edited, but whose text must be readable. */
export const READ_ONLY_OPACITY: TextInputOpacity = { ...defaultOpacity, disabled: 70 };

/** Hides the browser's outline of a focused field, since the field's border shows the focus. */
export const NO_BROWSER_OUTLINE = { outlineStyle: 'solid', outlineWidth: 0 } as const;

/** Centers an icon vertically over a text field, whose height depends on its text. */
export const VERTICALLY_CENTERED = { top: 0, bottom: 0, justifyContent: 'center' } as const;

/**
 * Returns a function that returns the color of a part of the field. Without a part, it returns the color of the typed
 * text.
 */
export function useFieldColors(backgroundColor: string, opacity: TextInputOpacity, isEditable = false) {
  const { theme } = useContext(ThemeContext);
  return (part?: keyof TextInputOpacity, isError = false): string => {
    const percent = isError ? 100 : part && opacity[part];
    return getTextColor(theme, backgroundColor, isEditable ? percent : opacity.disabled, isError);
  };
}
