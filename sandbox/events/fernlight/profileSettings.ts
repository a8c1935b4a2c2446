/*
 * Builds the one settings document that says which profile fields exist, in which groups, and
 * which of them are required or locked. The table of groups supplies names, fields and order,
 * while the rules for names are decided by comparing strings during the mapping.
 */
import type { SeedDocument } from '../types';
import type { Forum } from './forum';

/**
 * The order of the keys sets sortOrder, from 1 for fullName to 6 for socialMedia. Renaming
 * fullName here without changing the comparisons below would make names optional and editable.
 */
const fieldGroups = {
  fullName: ['prefix', 'firstName', 'lastName', 'designation'],
  company: ['company'],
  title: ['title'],
  headline: ['biography'],
  location: ['country', 'region', 'city'],
  socialMedia: ['facebookUrl', 'twitterUrl', 'linkedInUrl', 'websiteUrl'],
};

/** Returns which profile fields attendees can change. Names are read-only, since they come from the registration. */
export function profileSettingsDocument({ eventId, clock }: Forum): SeedDocument {
  // Computed once, so that the document's three modification dates are equal.
  const lastModifiedDate = clock.at(-30, '09:00');
  return {
    type: 'EventProfileSettings',
    id: eventId,
    eventId,
    eventProfileSettings: {
      lastModifiedDate,
      fieldGroupSettings: {
        lastModifiedDate,
        profileFieldGroupsList: Object.entries(fieldGroups).map(([name, fields], index) => ({
          name,
          enabled: true,
          required: name === 'fullName',
          readOnly: name === 'fullName',
          forceReadOnly: false,
          sortOrder: index + 1,
          fields: fields.map((field) => ({
            name: field,
            valueRequired: field === 'firstName' || field === 'lastName',
          })),
        })),
      },
      profileCardSettings: {
        lastModifiedDate,
        profileCardDesignSettingsList: [
          { border: 'SLANTED', alignment: 'CENTER', eventBranding: 'EVENT_ICON' },
        ],
      },
    },
  };
}
