/** The values of a table of constants, as a type. */
export type ValueOf<Table> = Table[keyof Table];
