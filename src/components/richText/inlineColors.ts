import type { EditorContent } from './editorData';

/**
 * A color that organisers can select in the editor for rich text. The text contains the color's name, not its value.
 */
export interface PresetColor {
  /** The color's name. */
  value: string;
  hex: string;
}

/** Replaces the names of preset colors in inline styles with their hex values. */
export function replaceInlineColors(content: EditorContent, presetColors: PresetColor[]): EditorContent {
  const replaceIn = (style: string) =>
    presetColors.reduce((replaced, { value, hex }) => {
      const start = replaced.indexOf(`-${value}`);
      return start < 0 ? replaced : `${replaced.slice(0, start)}-${hex}`;
    }, style);

  return {
    ...content,
    blocks: content.blocks.map((block) => ({
      ...block,
      inlineStyleRanges: (block.inlineStyleRanges ?? []).map((range) => ({
        ...range,
        style: replaceIn(range.style),
      })),
    })),
  };
}
