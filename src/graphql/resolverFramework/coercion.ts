import type { SelectionSetNode } from 'graphql';
import { Logger } from '@/services/logging/logger';
import { isRecord } from '@/theme/records';
import generatedFields from '../../../schemas/generated/localFields.json';
import { coerceValue, type DeclaredField, type DeclaredFields, getEmptyValue } from '../declaredFields';
import type { ResolverInfo } from './resolverContext';
import { getFieldNodes } from './selectedFields';

const declaredFields: DeclaredFields = generatedFields;

const logger = new Logger('gqlResolver');

/**
 * Types whose fields are checked even if a query selects the whole record, without naming fields. Other types aren't
 * checked then, since their schema is inexact: it declares the rules of `ContentVisibility` as strings.
 */
const TYPES_WITH_CHECKED_FIELDS = new Set([
  'EventInfo',
  'Settings',
  'FloorPlanMarker',
  'FloorPlanMarkerLocation',
  'Coordinates',
  'VenueMap',
  'WebConfig',
  'RelatedWebsite',
  'AssignedExhibitorCategory',
  'CategoryPreviewExhibitor',
  'EventProfileSettingsWrapper',
  'ProfileFieldGroupSettingsWrapper',
  'ProfileFieldGroupSettings',
  'ProfileField',
  'ProfileCardDesignSettingsWrapper',
  'ProfileCardSettings',
  'SessionFilter',
  'SessionFilterValue',
  'SessionFilterSettings',
]);

const hasCheckedFields = (field?: DeclaredField) =>
  field && (field.kind !== 'record' || TYPES_WITH_CHECKED_FIELDS.has(field.type));

const reported = new Set<string>();

function report(field: string): void {
  if (!reported.has(field)) logger.warn(`A document has an invalid value for ${field}`);
  reported.add(field);
}

interface Selection {
  selectionSet?: SelectionSetNode;
  fragmentMap: ResolverInfo['fragmentMap'];
}

/**
 * Converts a value to the type that the schema declares or, if that isn't possible, to an empty value. Screens rely on
 * the schema's types, while documents arrive unchecked from the services.
 */
export function coerceField(typename: string, field: string, value: unknown, selection: Selection): unknown {
  const declared = declaredFields[typename]?.[field];
  if (!declared || value === undefined || value === null) return value;

  const coerceItem = (item: unknown) => {
    const coerced = item === null ? undefined : coerceValue(item, declared.kind);
    if (coerced === undefined) report(`${typename}.${field}`);
    return isRecord(coerced) ? coerceRecord(declared.type, coerced, selection) : coerced;
  };
  if (!declared.isList) return coerceItem(value) ?? getEmptyValue(declared);
  if (Array.isArray(value)) return value.map(coerceItem).filter((item) => item !== undefined);
  report(`${typename}.${field}`);
  return getEmptyValue(declared);
}

export function coerceRecord<Fields extends object>(
  typename: string,
  record: Fields,
  { selectionSet, fragmentMap }: Selection,
): Fields {
  const fields = selectionSet
    ? getFieldNodes(selectionSet, fragmentMap).map((node) => ({
        field: node.name.value,
        selected: node.selectionSet,
      }))
    : Object.keys(record)
        .filter(
          (field) =>
            TYPES_WITH_CHECKED_FIELDS.has(typename) && hasCheckedFields(declaredFields[typename]?.[field]),
        )
        .map((field) => ({ field, selected: undefined }));
  let coercedRecord = record;
  for (const { field, selected } of fields) {
    const value = record[field as keyof Fields];
    const coerced = coerceField(typename, field, value, { selectionSet: selected, fragmentMap });
    if (coerced !== value) coercedRecord = { ...coercedRecord, [field]: coerced };
  }
  return coercedRecord;
}
