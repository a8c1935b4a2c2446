import type { TypographyStyle } from '../appTheme';
import type { StyleParameters, StyleProperties } from '../styleProperties';
import type { ColorReference, PlatformReference, TextStyleReference } from '../styleReferences';

type MemberValue<Name> = Name extends keyof StyleProperties
  ? StyleProperties[Name] | null
  : Name extends keyof StyleParameters
    ? StyleParameters[Name]
    : never;

/** Makes the compiler reject misspelt style properties and invalid values. */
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
 * Declares the style table of a family of components, or of a single component in a large family. The table of a
 * component contains the styles of its elements, which may be nested further by variant.
 */
export const styleTable = <const Table extends Checked<Table>>(table: Table): Table => table;

/** A style table as components read it, with all references replaced by their values. */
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
