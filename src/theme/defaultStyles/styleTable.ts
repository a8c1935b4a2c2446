import type { TypographyStyle } from '../appTheme';
import type { StyleParameters, StyleProperties } from '../styleProperties';
import type { ColorReference, PlatformReference, TextStyleReference } from '../styleReferences';

type MemberValue<Name> = Name extends keyof StyleProperties
  ? StyleProperties[Name] | null
  : Name extends keyof StyleParameters
    ? StyleParameters[Name]
    : never;

/** Refuses misspelt style properties, and values that a property can't have. */
type Checked<Table> = {
  [Name in keyof Table]: Table[Name] extends ColorReference | PlatformReference | TextStyleReference
    ? Table[Name]
    : Table[Name] extends readonly unknown[]
      ? MemberValue<Name>
      : Table[Name] extends object
        ? Checked<Table[Name]>
        : MemberValue<Name>;
};

/**
 * Declares the style table of a component family, or of one component of a large family. A family's members
 * are components, theirs are the elements that the component draws, or variants of them to any depth.
 */
export const styleTable = <const Table extends Checked<Table>>(table: Table): Table => table;

/** A table as components find it, with a value in place of every reference. */
export type ResolvedStyles<Table> = {
  -readonly [Name in keyof Table]: ResolvedValue<Name, Table[Name]>;
};

type ResolvedValue<Name, Value> = Value extends ColorReference
  ? string
  : Value extends PlatformReference<infer Choice>
    ? Choice
    : Value extends TextStyleReference
      ? Omit<TypographyStyle, keyof Value> & ResolvedStyles<Omit<Value, 'type' | 'key'>>
      : Value extends null
        ? undefined
        : Value extends number
          ? number
          : Value extends string | readonly unknown[]
            ? NonNullable<MemberValue<Name>>
            : ResolvedStyles<Value>;
