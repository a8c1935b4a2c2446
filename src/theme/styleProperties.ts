import type { ImageStyle, TextStyle, ViewStyle } from 'react-native';
import type { ColorReference, PlatformReference } from './styleReferences';

type ToolkitStyle = ViewStyle & TextStyle & ImageStyle;

type ColorProperty = Extract<keyof ToolkitStyle, 'color' | `${string}Color`>;

/** React Native's style properties, with colors as strings. */
export type StyleProperties = {
  [Name in keyof ToolkitStyle]?: Name extends ColorProperty ? string : ToolkitStyle[Name];
};

/** Values in style tables that aren't style properties themselves. Components calculate styles from them. */
export interface StyleParameters {
  mode: string;
  size: number;
  radius: number;
  horizontalMargin: number;
  widthOffset: number;
  minuteHeight: number;
  /** Opacity of the parts of a text field, in percent. */
  borderFocused: number;
  borderUnfocused: number;
  selection: number;
  placeholderText: number;
  label: number;
  helperMessage: number;
  disabled: number;
}

/** Styles of a single element. Null leaves a property unset. */
export type StyleEntry = {
  [Name in keyof StyleProperties]?:
    | StyleProperties[Name]
    | ColorReference
    | PlatformReference
    // Only an opacity: the component chooses a color that is readable on its background.
    | (Name extends ColorProperty ? { opacity: number } : never)
    | null;
};
