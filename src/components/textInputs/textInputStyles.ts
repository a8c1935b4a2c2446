import { useContext } from 'react';
import { getTextColor, ThemeContext } from '@/theme';

/** Percentages at which the parts of a field take the contrast color of its background. */
export interface TextInputOpacity {
  borderFocused?: number;
  borderUnfocused?: number;
  selection?: number;
  placeholderText?: number;
  label?: number;
  helperMessage?: number;
  /** Takes the place of all the others while the field can't be edited. */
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

/** For a locked field whose text is still meant to be read. */
export const READ_ONLY_OPACITY: TextInputOpacity = { ...defaultOpacity, disabled: 70 };

/** The field's border shows the focus. */
export const NO_BROWSER_OUTLINE = { outlineStyle: 'solid', outlineWidth: 0 } as const;

/** For icons over a field, which grows with its text. */
export const VERTICALLY_CENTERED = { top: 0, bottom: 0, justifyContent: 'center' } as const;

/** Answers with the color of a part of the field; without a part, with that of the typed text. */
export function useFieldColors(backgroundColor: string, opacity: TextInputOpacity, isEditable = false) {
  const { theme } = useContext(ThemeContext);
  return (part?: keyof TextInputOpacity, isError = false): string => {
    const percent = isError ? 100 : part && opacity[part];
    return getTextColor(theme, backgroundColor, isEditable ? percent : opacity.disabled, isError);
  };
}
