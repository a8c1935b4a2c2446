/*
 * Serves the logged-in attendee's profile, consents and address choices. Changes are written
 * straight to the attendee object of the login, so the next query sees them. Profiles leave
 * through describeProfile, which names the country in the language of the query, while addresses
 * come in through readAddress, which turns codes into names for storage.
 */
import type { DemoAddress, DemoAttendee } from '../../events/types';
import { getLocalizedCountryName, listCountries, listRegions } from './countries';
import { type CreateResolvers, requireLogin } from './endpoint';

interface AddressInput {
  countryCode?: string;
  regionCode?: string;
  regionName?: string;
  city?: string;
}

type ProfileInput = Partial<Omit<DemoAttendee, 'id' | 'email' | 'address'>> & { address?: AddressInput };

interface ConsentAnswer {
  questionId: string;
  questionText: string;
  choiceAnswer: { id: string; text: string };
}

/** Returns and changes the logged-in attendee's own data. */
export const createMeResolvers: CreateResolvers = (world) => ({
  fields: {
    // Terms count as accepted when the set holds the attendee's id and the id of these terms, so
    // new terms with another id must be accepted again. An event without terms yields an object
    // with empty texts instead of null.
    me(_: unknown, caller) {
      const { event, attendee } = requireLogin(caller);
      const { terms, consentQuestion, surveyLink } = event;
      return {
        ...describeProfile(attendee),
        virtual: attendee.isVirtual ?? false,
        event: { id: event.id, format: 'Hybrid', links: { surveys: surveyLink } },
        consent: terms
          ? { ...terms, hasAccepted: world.acceptedTerms.has(`${attendee.id}/${terms.id}`) }
          : { id: '', title: '', terms: '', hasAccepted: false },
        exhibitorConsentQuestion: consentQuestion,
        exhibitorConsentAnswer: attendee.consentChoiceId
          ? { questionId: consentQuestion?.id, choice: { id: attendee.consentChoiceId } }
          : null,
      };
    },

    updateProfileSecured({ profile }: { profile: ProfileInput }, caller) {
      const { attendee } = requireLogin(caller);
      const { address, ...fields } = profile;
      // Without an address in the input, Object.assign skips the last argument and the stored
      // address stays. A given address replaces the old one as a whole, so parts that the input
      // omits are lost.
      Object.assign(attendee, fields, address && { address: readAddress(address) });
      return describeProfile(attendee);
    },

    /** Doesn't store the answer in a preview, since an organiser has given it, not an attendee. */
    updateExhibitorConsentAnswer(
      { preview, consentAnswer }: { preview: boolean; consentAnswer: ConsentAnswer },
      caller,
    ) {
      const { questionId, questionText, choiceAnswer } = consentAnswer;
      // The login is required only where the answer is stored, so a preview works without one.
      if (!preview) requireLogin(caller).attendee.consentChoiceId = choiceAnswer.id;
      return { answer: { questionId, questionText, answerId: choiceAnswer.id, choice: choiceAnswer } };
    },

    // The country code decides what is listed: the regions of that country, or all countries if
    // there is none. The locale affects only the countries.
    getLocalizedLocations: ({ locale, countryCode }: { locale?: string | null; countryCode?: string }) =>
      countryCode ? listRegions(countryCode) : listCountries(locale ?? 'en-US'),

    /** Hides the attendee from everybody else. The account remains until the organiser deletes it on request. */
    deleteAttendeeAccount(_: unknown, caller) {
      requireLogin(caller).attendee.visibility = 'Private';
      return { isAccountDeleted: true, isEmailSentToPlanner: true, isAttendeeVisibilityPrivate: true };
    },
  },
});

/**
 * The address is a function because GraphQL's default resolver calls it with the arguments of the
 * field. That way each query gets the country name in its own locale, which replaces the stored
 * English one.
 */
function describeProfile({ address, ...attendee }: DemoAttendee) {
  return {
    ...attendee,
    address: ({ locale }: { locale?: string | null }) =>
      address && {
        ...address,
        country: address.countryCode && getLocalizedCountryName(address.countryCode, locale ?? 'en-US'),
      },
  };
}

/**
 * A region name found by its code takes precedence over the name that was sent, which is used only
 * when the code isn't in the country's list.
 */
function readAddress({ countryCode, regionCode, regionName, city }: AddressInput): DemoAddress {
  const region = listRegions(countryCode ?? '').find(({ locationCode }) => locationCode === regionCode);
  return {
    countryCode,
    country: countryCode && getLocalizedCountryName(countryCode, 'en'),
    regionCode,
    region: region?.locationName ?? regionName,
    city,
  };
}
