import type { ImageStyle, TextStyle, ViewStyle } from 'react-native';
import type { ColorReference, PlatformReference } from './styleReferences';

type ToolkitStyle = ViewStyle & TextStyle & ImageStyle;

type ColorProperty = Extract<keyof ToolkitStyle, 'color' | `${string}Color`>;

/** The toolkit's style properties, with colors as text. */
export type StyleProperties = {
  [Name in keyof ToolkitStyle]?: Name extends ColorProperty ? string : ToolkitStyle[Name];
};

/** Members that are no style properties: a component reads them to work out a style. */
export interface StyleParameters {
  mode: string;
  size: number;
  radius: number;
  horizontalMargin: number;
  widthOffset: number;
  minuteHeight: number;
  /** Opacities of a text field's parts, in percent. */
  borderFocused: number;
  borderUnfocused: number;
  selection: number;
  placeholderText: number;
  label: number;
  helperMessage: number;
  disabled: number;
}

/** The look of one visual element. Null leaves a property unset. */
export type StyleEntry = {
  [Name in keyof StyleProperties]?:
    | StyleProperties[Name]
    | ColorReference
    | PlatformReference
    // The component knows the background, and with it the color.
    | (Name extends ColorProperty ? { opacity: number } : never)
    | null;
};
