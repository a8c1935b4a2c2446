import type { SocialItem } from '@/components/buttons/SocialMediaButtonGroup';
import type { TextKey } from '@/localization/textKey';
import type { Translate } from '@/localization/translate';

type Text = string | null;

/** The part of a link label's key that precedes the kind of link, such as "-Website". */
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
  /** Called after the link has been opened. */
  onSuccess?: () => void;
  onError?: (error: unknown) => void;
}

/**
 * Formats the names, companies and links of attendees, speakers and exhibitors. Exhibitors have only some of the
 * fields.
 */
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
    // iOS 16 opens no `mailto:` or `tel:` link that contains spaces.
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

/** Sets missing names to null. `translate` can't format a text if one of its placeholders has no value. */
const withNames = (person: Person) => ({ firstName: null, lastName: null, ...person });

/** Removes the commas and spaces that a missing name leaves. */
const closeGaps = (text: string) => text.replace(/^[\s,、，]+|[\s,、，]+$|\s+(?=[\s,、，])/g, '');
