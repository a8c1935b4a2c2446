import type { TextKey } from '@/localization/textKey';

export interface FieldGroupRules {
  enabled?: boolean;
  required?: boolean;
  readOnly?: boolean;
  fields?: Partial<Record<string, { valueRequired?: boolean | null }>>;
}

/**
 * Settings of the organiser for each group of profile fields: whether attendees see the fields, must fill them in, and
 * can change them.
 */
export type PlannerSettings = Partial<Record<string, FieldGroupRules>>;

export interface CardField {
  name: 'prefix' | 'firstName' | 'lastName' | 'designation' | 'pronoun' | 'title' | 'company';
  group: string;
  label: TextKey;
  accessibilityLabel: TextKey;
  placeholder?: TextKey;
  maxLength: number;
  testID: string;
}

export const CARD_FIELDS: readonly CardField[] = [
  {
    name: 'prefix',
    group: 'fullName',
    label: 'Profile-Prefix-Label',
    accessibilityLabel: 'EditProfile-Prefix-AccessibilityLabel',
    placeholder: 'ProfileScreen-Prefix-Placeholder',
    maxLength: 30,
    testID: 'profile-prefix-input',
  },
  {
    name: 'firstName',
    group: 'fullName',
    label: 'Profile-FirstName-Label',
    accessibilityLabel: 'EditProfile-FirstName-AccessibilityLabel',
    maxLength: 30,
    testID: 'profile-first-name-input',
  },
  {
    name: 'lastName',
    group: 'fullName',
    label: 'Profile-LastName-Label',
    accessibilityLabel: 'EditProfile-LastName-AccessibilityLabel',
    maxLength: 50,
    testID: 'profile-last-name-input',
  },
  {
    name: 'designation',
    group: 'fullName',
    label: 'Profile-Edit-Designation-Label',
    accessibilityLabel: 'EditProfile-Suffix-AccessibilityLabel',
    placeholder: 'ProfileScreen-Designation-Placeholder',
    maxLength: 30,
    testID: 'profile-designation-input',
  },
  {
    name: 'pronoun',
    group: 'pronoun',
    label: 'Profile-pronoun-Label',
    accessibilityLabel: 'EditProfile-Pronoun-AccessibilityLabel',
    placeholder: 'ProfileScreen-pronoun-Placeholder',
    maxLength: 30,
    testID: 'profile-pronoun-input',
  },
  {
    name: 'title',
    group: 'title',
    label: 'Profile-Title-Label',
    accessibilityLabel: 'EditProfile-JobTitle-AccessibilityLabel',
    maxLength: 100,
    testID: 'profile-title-input',
  },
  {
    name: 'company',
    group: 'company',
    label: 'Profile-Company-Label',
    accessibilityLabel: 'EditProfile-Company-AccessibilityLabel',
    maxLength: 100,
    testID: 'profile-company-input',
  },
];

export const isNameField = ({ name }: CardField): boolean => name === 'firstName' || name === 'lastName';

/** Returns whether a field with this value is shown, editable and required on the card. */
export function getFieldRules(
  field: CardField,
  value: string | null | undefined,
  plannerSettings: PlannerSettings | undefined,
  isGuest: boolean,
) {
  const {
    enabled = field.name !== 'pronoun',
    readOnly = false,
    fields,
  } = plannerSettings?.[field.group] ?? {};
  return {
    isShown: enabled && (isNameField(field) || (!isGuest && !(readOnly && !value))),
    isEditable: !readOnly && !isGuest,
    isRequired: fields?.[field.name]?.valueRequired === true,
  };
}
