import { readFlag } from '@/services/flags';
import { isRecord } from '@/theme/records';

/** What a schema says of a field. */
export interface DeclaredField {
  /** The name of its type, or of that of its items. */
  type: string;
  /** "text", "number", "flag", "record", or "any" for a scalar that takes every value. */
  kind: string;
  isList?: boolean;
  isRequired?: boolean;
}

/** By the names of their owner and their own. */
export type DeclaredFields = Record<string, Record<string, DeclaredField>>;

/** The value as one of its kind, or nothing where it can't be taken for one. */
export function toKind(value: unknown, kind: string): unknown {
  switch (kind) {
    case 'text':
      return typeof value === 'string' || typeof value === 'number' ? String(value) : undefined;
    case 'number':
      if (typeof value === 'number') return value;
      return typeof value === 'string' && value && Number.isFinite(Number(value)) ? Number(value) : undefined;
    case 'flag':
      return readFlag(value);
    case 'record':
      return isRecord(value) ? value : undefined;
    default:
      return value;
  }
}

export function emptyValueOf({ kind, isList, isRequired }: DeclaredField): unknown {
  if (!isRequired) return null;
  return isList ? [] : ({ text: '', number: 0, record: {} }[kind] ?? null);
}
