import type { SocialItem } from '@/components/buttons/SocialMediaButtonGroup';
import type { TextKey } from '@/localization/textKey';
import type { Translate } from '@/localization/translate';

type Text = string | null;

/** What stands before the kind of a link in the key of its label. */
type LinkLabelPrefix<Key = TextKey> = Key extends `${infer Prefix}-Website` ? Prefix : never;

export interface Person {
  firstName?: Text;
  lastName?: Text;
  prefix?: Text;
  designation?: Text;
  title?: Text;
  company?: Text;
  email?: Text;
  facebookUrl?: Text;
  twitterUrl?: Text;
  linkedInUrl?: Text;
  instagramUrl?: Text;
  websiteUrl?: Text;
  workPhone?: Text;
  relatedWebsites?: readonly { name: string; url: string }[] | null;
}

export interface SocialLink extends SocialItem {
  url?: string;
  /** The page was opened. */
  onSuccess?: () => void;
  onError?: (error: unknown) => void;
}

/** Texts about people: attendees, speakers, and exhibitors as far as they have the fields. */
export const formatPerson = {
  displayName({ person = {}, translate }: { person?: Person; translate: Translate }): string {
    const prefix = person.prefix ? '-withPrefix' : '';
    const designation = person.designation ? '-withDesignation' : '';
    return closeGaps(translate(`Universal-FullName${prefix}${designation}`, withNames(person)));
  },

  fullName({
    person = {},
    sortBy = 'firstName',
    translate,
  }: {
    person?: Person;
    sortBy?: string;
    translate: Translate;
  }): string {
    const isLastNameFirst = sortBy.trim().toLowerCase() === 'lastname';
    const key = isLastNameFirst ? 'Universal-LastNameFirstName' : 'Universal-FullName';
    return closeGaps(translate(key, withNames(person)));
  },

  companyAndTitle: ({ title, company }: Person = {}): string => [title, company].filter(Boolean).join(', '),

  socialLinks(
    person: Person | null | undefined,
    translate: Translate,
    keyPrefix: LinkLabelPrefix = 'ContactDetail-QuickLinks-AccessibilityLabel',
  ): SocialLink[] {
    if (!person) return [];
    const { workPhone, relatedWebsites } = person;
    // iOS 16 opens no mail address or phone number with blanks.
    const email = person.email?.trim();
    const number = workPhone?.replace(/\s/g, '');
    const label = (kind: 'Facebook' | 'Twitter' | 'LinkedIn' | 'Website') =>
      translate(`${keyPrefix}-${kind}`);
    const links = [
      ['email', translate('Login-NameFormScreen-EmailTextBox-Label'), email && `mailto:${email}`],
      ['facebook', label('Facebook'), person.facebookUrl],
      ['twitter', label('Twitter'), person.twitterUrl],
      ['linkedin', label('LinkedIn'), person.linkedInUrl],
      ['instagram', 'Instagram', person.instagramUrl],
      ['link', label('Website'), person.websiteUrl],
      ['phone', workPhone ?? '', number && `tel:${number}`],
    ] as const;
    return [
      ...links.flatMap(([type, accessibilityLabel, url]) =>
        url ? { type, attached: true, accessibilityLabel, url } : [],
      ),
      ...(relatedWebsites ?? []).map(
        ({ name, url }): SocialLink => ({ type: 'link', attached: true, accessibilityLabel: name, url }),
      ),
    ];
  },
};

/** A message fails without a value for each of its places. */
const withNames = (person: Person) => ({ firstName: null, lastName: null, ...person });

/** Where a name is missing, its comma and its blanks go, too. */
const closeGaps = (text: string) => text.replace(/^[\s,、，]+|[\s,、，]+$|\s+(?=[\s,、，])/g, '');
