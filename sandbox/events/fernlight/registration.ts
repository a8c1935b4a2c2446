/*
 * Defines the choices and texts of the registration, and turns the admission items and
 * registration paths into documents. The constants are built when the module loads, before any
 * Forum is at hand, so they use the imported id function; only registrationDocuments needs a
 * Forum, for its event id. Other modules can refer to the constants directly, as the settings do
 * to limit a page to students.
 */
import type { ConsentQuestion, ProfileQuestion, RegistrationItem, SeedDocument, Terms } from '../types';
import { type Forum, fernlightId as id } from './forum';

/**
 * The id depends on kind and code, not on the name, so 'Full forum' can be reworded freely,
 * whereas changing 'FULL' gives the item another id.
 */
const item = (kind: string, name: string, code: string): RegistrationItem => ({
  id: id(kind, code),
  name,
  code,
});

/**
 * These have no document of their own in registrationDocuments. The id of student also decides who
 * sees the students' page in the event app.
 */
export const registrationTypes = {
  delegate: item('registration type', 'Delegate', 'DELEGATE'),
  student: item('registration type', 'Student', 'STUDENT'),
  exhibitor: item('registration type', 'Exhibitor', 'EXHIBITOR'),
};

export const admissionItems = {
  fullForum: item('admission item', 'Full forum', 'FULL'),
  secondDay: item('admission item', 'Second day only', 'DAY2'),
};

/**
 * The two paths differ in their documents: a registration made online can be modified, one by
 * invitation can't.
 */
export const registrationPaths = {
  online: item('registration path', 'Registered online', 'ONLINE'),
  invited: item('registration path', 'Invited by the organiser', 'INVITED'),
};

/**
 * With 'as const satisfies', the names and choices keep their literal types while still being
 * checked against ProfileQuestion. The ids share the kind 'question' with the consent question, so
 * the keys must differ from 'consent'.
 */
export const profileQuestions = [
  {
    id: id('question', 'interest'),
    name: 'I care most about',
    choices: ['Streets', 'Homes', 'Climate', 'Public life', 'Data', 'Money'],
  },
  { id: id('question', 'offer'), name: 'I can help with', choices: ['Ideas', 'Tools', 'Funding', 'A sofa'] },
  { id: id('question', 'way'), name: 'I came by', choices: ['Train', 'Bicycle', 'Boat'] },
] as const satisfies ProfileQuestion[];

/**
 * The rules are joined into one string, with a blank line between paragraphs.
 */
export const terms: Terms = {
  id: id('terms', 'forum'),
  title: 'House rules of the Fernlight Forum',
  terms: [
    'Be kind, be curious, be on time for lunch.',
    'Ask before you take somebody’s picture.',
    'What is said at the long table stays at the long table.',
    'Badges are personal; chairs are not.',
  ].join('\n\n'),
};

export const consentQuestion: ConsentQuestion = {
  id: id('question', 'consent'),
  title: 'Stay in touch with exhibitors',
  questionText: 'May exhibitors whose stand you visit write to you after the forum?',
  optInId: id('choice', 'opt in'),
  optInText: 'Yes, they may write to me',
  optOutId: id('choice', 'opt out'),
  optOutText: 'No, thank you',
};

export function registrationDocuments({ eventId }: Forum): SeedDocument[] {
  // The second-day item offers just these two sessions and limits the selection to them, with
  // schoolStreets already associated. The full item has empty lists and no limit.
  const secondDayExtras = ['forumDinner', 'treeContracts'].map((key) => id('session', key));
  return [
    {
      type: 'AdmissionItem',
      ...admissionItems.fullForum,
      eventId,
      associatedOptionalSessions: [],
      availableOptionalSessions: [],
      limitOptionalSessionsToSelect: false,
    },
    {
      type: 'AdmissionItem',
      ...admissionItems.secondDay,
      eventId,
      associatedOptionalSessions: [id('session', 'schoolStreets')],
      availableOptionalSessions: secondDayExtras,
      limitOptionalSessionsToSelect: true,
    },
    { type: 'RegistrationPath', ...registrationPaths.online, eventId, allowRegistrationModification: true },
    { type: 'RegistrationPath', ...registrationPaths.invited, eventId, allowRegistrationModification: false },
  ];
}
