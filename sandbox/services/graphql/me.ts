import type { Address, DemoAttendee } from '../../events/types';
import { listCountries, listRegions, nameCountry } from './countries';
import { type CreateArea, requireLogin } from './endpoint';

const schema = `
  type Me {
    id: ID!
    address(locale: String): Address
    firstName: String
    lastName: String
    prefix: String
    designation: String
    company: String
    title: String
    biography: String
    facebookUrl: String
    twitterUrl: String
    linkedInUrl: String
    websiteUrl: String
    profilePicture: String
    visibility: String
    allowPushNotifications: Boolean
    allowAppointmentPushNotifications: Boolean
    virtual: Boolean
    event: MyEvent
    consent(locale: String): TermsConsent
    exhibitorConsentQuestion: ExhibitorConsentQuestion
    exhibitorConsentAnswer: ExhibitorConsentAnswer
  }
  type MyEvent { id: ID! format: String links: EventLinks }
  type EventLinks { surveys: String }
  type TermsConsent { id: ID hasAccepted: Boolean title: String terms: String }
  type ExhibitorConsentQuestion {
    id: ID!
    title: String
    questionText: String
    optOutText: String
    optInText: String
    optOutId: ID
    optInId: ID
  }
  type ExhibitorConsentAnswer { questionId: ID questionText: String answerId: ID choice: ConsentChoice }
  type ConsentChoice { id: ID text: String }
  type ExhibitorConsentResult { answer: ExhibitorConsentAnswer }
  input ExhibitorConsentAnswerInput { questionId: ID! questionText: String! choiceAnswer: ConsentChoiceInput! }
  input ConsentChoiceInput { id: ID! text: String! }

  input ProfileSecuredUpdateInput {
    firstName: String
    lastName: String
    prefix: String
    designation: String
    company: String
    title: String
    biography: String
    pronoun: String
    facebookUrl: String
    twitterUrl: String
    linkedInUrl: String
    websiteUrl: String
    visibility: String
    address: AddressInput
  }
  input AddressInput { countryCode: String regionCode: String regionName: String city: String }

  type LocalizedLocation { locationCode: String locationTranslation: String locationName: String }
  input LogoutInput { revokeTokensIssuedBefore: String }
  type LogoutResult { revokeStreamTokens: Boolean }
  type AccountDeletion {
    isAccountDeleted: Boolean
    isEmailSentToPlanner: Boolean
    isAttendeeVisibilityPrivate: Boolean
  }

  extend type Query {
    me: Me
    getLocalizedLocations(locale: String, countryCode: String): [LocalizedLocation!]
  }
  extend type Mutation {
    updateProfileSecured(profile: ProfileSecuredUpdateInput!, locale: String): Me
    updateExhibitorConsentAnswer(
      preview: Boolean!
      consentAnswer: ExhibitorConsentAnswerInput!
    ): ExhibitorConsentResult
    logout(input: LogoutInput!, environment: String!): LogoutResult
    deleteAttendeeAccount: AccountDeletion
  }
`;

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

/** What the logged-in attendee sees and changes about themselves. */
export const createMeArea: CreateArea = (world) => ({
  schema,
  fields: {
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
      Object.assign(attendee, fields, address && { address: readAddress(address) });
      return describeProfile(attendee);
    },

    /** A planner who previews the event answers for nobody, so that nothing is kept. */
    updateExhibitorConsentAnswer(
      { preview, consentAnswer }: { preview: boolean; consentAnswer: ConsentAnswer },
      caller,
    ) {
      const { questionId, questionText, choiceAnswer } = consentAnswer;
      if (!preview) requireLogin(caller).attendee.consentChoiceId = choiceAnswer.id;
      return { answer: { questionId, questionText, answerId: choiceAnswer.id, choice: choiceAnswer } };
    },

    getLocalizedLocations: ({ locale, countryCode }: { locale?: string | null; countryCode?: string }) =>
      countryCode ? listRegions(countryCode) : listCountries(locale ?? 'en-US'),

    logout(_: unknown, caller) {
      requireLogin(caller);
      return { revokeStreamTokens: true };
    },

    /** The planner is asked to delete the account; until then nobody else sees the attendee. */
    deleteAttendeeAccount(_: unknown, caller) {
      requireLogin(caller).attendee.visibility = 'Private';
      return { isAccountDeleted: true, isEmailSentToPlanner: true, isAttendeeVisibilityPrivate: true };
    },
  },
});

function describeProfile({ address, ...attendee }: DemoAttendee) {
  return {
    ...attendee,
    address: ({ locale }: { locale?: string | null }) =>
      address && {
        ...address,
        country: address.countryCode && nameCountry(address.countryCode, locale ?? 'en-US'),
      },
  };
}

function readAddress({ countryCode, regionCode, regionName, city }: AddressInput): Address {
  const region = listRegions(countryCode ?? '').find(({ locationCode }) => locationCode === regionCode);
  return {
    countryCode,
    country: countryCode && nameCountry(countryCode, 'en'),
    regionCode,
    region: region?.locationName ?? regionName,
    city,
  };
}
