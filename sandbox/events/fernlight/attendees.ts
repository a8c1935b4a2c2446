/*
 * Turns two handwritten lists, a few detailed visitors and a larger crowd, into the attendees of
 * the demo event and connects some of them. Both lists are first brought into one shape, with the
 * visitors in front. A person's position in the merged list then decides details such as
 * visibility, check-in and confirmation number, so inserting somebody changes these for everybody
 * behind. Exceptions for single people are laid over the result at the end. Attendees are referred
 * to by key here and in the conversations and exhibitors, and ids are derived from these keys.
 */
import type { DemoAttendee, DemoConnection } from '../types';
import { personalDocuments } from './attendeeDocuments';
import type { Forum } from './forum';
import type { SessionKey } from './programme';
import { admissionItems, profileQuestions, registrationPaths, registrationTypes } from './registration';

/**
 * Taking the types from the questions makes the compiler reject an answer that isn't among the
 * choices. This relies on the order of `profileQuestions`: interests come first, offers second.
 * `describe` relies on the same order.
 */
type Interest = (typeof profileQuestions)[0]['choices'][number];
type Offer = (typeof profileQuestions)[1]['choices'][number];

/** The attendees to log in as when trying out the app. */
const visitors = {
  nora: {
    firstName: 'Nora',
    lastName: 'Whitcombe',
    title: 'Street Designer',
    company: 'Borough of Elmstead',
    biography:
      'I draw zebra crossings by day and zebras by night. Looking for people who have closed a road and lived to tell the tale.',
    address: { country: 'United Kingdom', countryCode: 'GB', city: 'Elmstead' },
    interests: ['Streets', 'Public life'],
    offers: ['Ideas', 'A sofa'],
    sessions: [
      'busNetwork',
      'schoolStreets',
      'takeApartHomes',
      'kerbAudit',
      'nightMayor',
      'forumDinner',
      'wellWalk',
      'tenantsDecide',
    ],
  },
  idris: {
    firstName: 'Idris',
    lastName: 'Falade',
    title: 'Programme Editor',
    company: 'Fernlight',
    biography: 'I read your questions before the speakers do. Moderator of every session in the Great Hall.',
    address: { country: 'Portugal', countryCode: 'PT', city: 'Lisbon' },
    interests: ['Data', 'Money'],
    offers: ['Ideas', 'Tools'],
    sessions: ['honestDashboard', 'deleteMore'],
  },
  maren: {
    firstName: 'Maren',
    lastName: 'Ostrow',
    title: 'Student of Architecture',
    company: 'Tidewell University',
    biography: 'Second year, second day. I build models out of whatever the canteen throws away.',
    address: { country: 'Denmark', countryCode: 'DK', city: 'Aarhus' },
    interests: ['Homes', 'Climate'],
    offers: ['Tools'],
    sessions: ['hillsideStairs'],
  },
} satisfies Record<string, Omit<Visitor, 'key'>>;

/**
 * The shape that both lists are brought into before `describe` runs. The entries of `visitors` are
 * checked against it without `key`, since their property name is the key.
 */
interface Visitor extends Pick<DemoAttendee, 'firstName' | 'lastName' | 'title' | 'company' | 'biography'> {
  /**
   * Has to be unique among all attendees, because id, email address, picture and the lookup in
   * `special` depend on it.
   */
  key: string;
  /**
   * Only the detailed visitors have one; rows of the crowd carry no address.
   */
  address?: DemoAttendee['address'];
  interests: Interest[];
  offers: Offer[];
  /**
   * Left out for the crowd, which `describe` treats as an empty list, so these people get no
   * schedule entries.
   */
  sessions?: SessionKey[];
}

/** The other attendees: first name, last name, job title, company, interest, offer. */
const crowd: [string, string, string, string, Interest, Offer][] = [
  ['Aiko', 'Brandsma', 'Signage Designer', 'Wayword Studio', 'Streets', 'Ideas'],
  ['Anton', 'Kestrel', 'Bridge Inspector', 'County of Lowmere', 'Streets', 'Tools'],
  ['Beatriz', 'Almada', 'Tram Driver', 'Carris do Norte', 'Streets', 'Ideas'],
  ['Bruno', 'Castellani', 'Head Cook', 'Long Table Kitchen', 'Public life', 'A sofa'],
  ['Camille', 'Rousselot', 'Noise Officer', 'Ville de Montclair', 'Public life', 'Ideas'],
  ['Dev', 'Chaturvedi', 'Solar Installer', 'Rooftop Friends', 'Climate', 'Tools'],
  ['Eleni', 'Papadaki', 'Archivist', 'Harbour Museum', 'Public life', 'Ideas'],
  ['Emeka', 'Obiora', 'Housing Lawyer', 'Keyholders', 'Homes', 'Ideas'],
  ['Esther', 'Kaplanova', 'Grants Manager', 'Plum Tree Foundation', 'Money', 'Funding'],
  ['Farah', 'Siddiqa', 'Data Analyst', 'Tembusu Bay', 'Data', 'Tools'],
  ['Finn', 'Rasmusen', 'Bicycle Mechanic', 'Spoke & Sons', 'Streets', 'Tools'],
  ['Gabriel', 'Tremblay-Cote', 'Snow Planner', 'Ville de Rivière-Haute', 'Streets', 'Ideas'],
  ['Hana', 'Kobayakawa', 'Playground Inspector', 'Kids First Ward', 'Public life', 'Ideas'],
  ['Hugo', 'van der Meulen', 'Water Engineer', 'Polder Works', 'Climate', 'Tools'],
  ['Imani', 'Wanjiru', 'Market Manager', 'Kisanga Market', 'Money', 'A sofa'],
  ['Isla', 'McAllister-Roe', 'Ferry Captain', 'Skerry Line', 'Streets', 'A sofa'],
  ['Jamal', 'Whitaker-Diaz', 'Youth Worker', 'Corner House', 'Public life', 'Ideas'],
  ['Jana', 'Havlíčková', 'Gardener', 'Canopy Office', 'Climate', 'Tools'],
  ['Kofi', 'Adomako', 'Plumber', 'Second Pipe', 'Homes', 'Tools'],
  ['Lars', 'Engelbrektsson', 'Librarian', 'Fenwick Public Libraries', 'Public life', 'Ideas'],
  ['Lucía', 'Benavides', 'Budget Officer', 'Alcaldía de San Telmo', 'Money', 'Funding'],
  ['Malik', 'Haroun', 'Street Vendor', 'Self-employed', 'Money', 'Ideas'],
  ['Marta', 'Nowicka', 'Tenant Organiser', 'Union of Lower Quay', 'Homes', 'A sofa'],
  ['Mikael', 'Saarela', 'Heat Pump Fitter', 'Warm Rooms Alliance', 'Climate', 'Tools'],
  ['Naledi', 'Mokoena', 'Radio Host', 'City at Six', 'Public life', 'Ideas'],
  ['Niamh', 'Gallagher-Orr', 'Accessibility Tester', 'Open Kerb', 'Streets', 'Ideas'],
  ['Oskar', 'Lindholt', 'Carpenter', 'Fibra Structures', 'Homes', 'Tools'],
  ['Paloma', 'Zurita', 'Urban Sketcher', 'Self-employed', 'Public life', 'Ideas'],
  ['Quentin', 'Abelard', 'Insurance Mathematician', 'Even Keel Mutual', 'Money', 'Funding'],
  ['Rosa', 'Delgadillo', 'Night Nurse', 'Belhaven Infirmary', 'Public life', 'A sofa'],
  ['Sanjay', 'Venkatesan', 'Permit Clerk', 'Town of Gullick', 'Data', 'Ideas'],
  ['Selma', 'Karahan', 'Baker', 'Half Past Four', 'Money', 'A sofa'],
  ['Tevita', 'Faleolo', 'Surveyor', 'Low Ground Collective', 'Climate', 'Tools'],
  ['Uma', 'Krishnaswamy', 'Product Owner', 'Civic Toolshed', 'Data', 'Tools'],
  ['Viktor', 'Szalai', 'Lift Engineer', 'Upwards', 'Homes', 'Tools'],
  ['Yara', 'Mansouri', 'Shade Weaver', 'Shadeworks', 'Climate', 'Ideas'],
];

/**
 * The result keeps the order of the lists: Nora, Idris and Maren have the indexes 0 to 2, and the
 * crowd starts at 3 with Aiko.
 */
export function createAttendees(forum: Forum): DemoAttendee[] {
  // Somebody in the crowd gets the first name in lower case as key, so "Finn" becomes "finn",
  // which connections, conversations and exhibitor staff use. Two people with the same first name
  // would therefore end up with the same id and email address.
  const people: Visitor[] = [
    ...Object.entries(visitors).map(([key, visitor]) => ({ key, ...visitor })),
    ...crowd.map(([firstName, lastName, title, company, interest, offer]) => ({
      key: firstName.toLowerCase(),
      firstName,
      lastName,
      title,
      company,
      interests: [interest],
      offers: [offer],
    })),
  ];
  // The exceptions have to be spread last to win. Nora, at index 0, would count as checked in by
  // the general rule, and her exception sets this to false. For a key without exceptions the
  // lookup gives undefined, and spreading that adds nothing.
  return people.map((person, index) => ({
    ...describe(forum, person, index),
    ...special(forum)[person.key],
  }));
}

/**
 * Fills in everything that the lists leave out, using the index for variety that stays the same on
 * each run.
 */
function describe(forum: Forum, visitor: Visitor, index: number): DemoAttendee {
  // Takes out the fields that need converting, so that `person` holds just those that can be
  // copied to the attendee as they are.
  const { key, interests, offers, sessions = [], ...person } = visitor;
  const id = forum.id('attendee', key);
  // The questions are told apart by position, so reordering them would file answers under the
  // wrong question.
  const [interest, offer, way] = profileQuestions;
  // Worked through for index 8, which is Dev: 8 % 9 is 8, so the profile is private; 8 % 4 is 0,
  // so he is checked in; 1207 + 8 * 31 is 1455, which is padded to FLF001455; and 8 % 5 is 3, so
  // he picks the fourth choice of the third question. If that question had fewer choices than
  // that, the filter would leave an empty list.
  return {
    id,
    ...person,
    email: `${key}@fernlight.example`,
    profilePicture: forum.picture(`people/${key}.png`),
    visibility: index % 9 === 8 ? 'Private' : 'Public',
    registrationType: registrationTypes.delegate,
    admissionItem: admissionItems.fullForum,
    registrationPath: registrationPaths.online,
    confirmationNumber: `FLF${String(1207 + index * 31).padStart(6, '0')}`,
    isCheckedIn: index % 4 !== 3,
    canMeet: true,
    answers: {
      [interest.id]: interests,
      [offer.id]: offers,
      [way.id]: way.choices.filter((_, at) => at === index % 5),
    },
    documents: personalDocuments(forum, id, sessions),
  };
}

/** Returns the fields in which some attendees differ from the others, by the attendee's key. */
function special(forum: Forum): Record<string, Partial<DemoAttendee>> {
  // Each property name must be an attendee's key, from either list: Rosa comes from the crowd. A
  // misspelt key would go unnoticed, as it is never looked up. A field given here replaces the
  // general value as a whole and isn't merged with it.
  return {
    nora: {
      isCheckedIn: false,
      roles: { SESSION_MODERATOR: [forum.id('session', 'sharedRoofs')] },
      websiteUrl: forum.website('nora-whitcombe'),
    },
    idris: { roles: { GLOBAL_MODERATOR: true }, registrationPath: registrationPaths.invited },
    maren: {
      registrationType: registrationTypes.student,
      admissionItem: admissionItems.secondDay,
      isGuest: true,
      segmentIds: [forum.id('segment', 'first-timers')],
    },
    rosa: { isVirtual: true },
  };
}

/** Creates the connections and open invitations between attendees. The first of each pair has invited the second. */
export function createConnections({ id, clock }: Forum): DemoConnection[] {
  // Each pair is two attendee keys with one space between them, and the order matters: in "bruno
  // nora", Bruno is the one who asked and Nora has yet to answer.
  const connected = ['nora finn', 'nora yara', 'idris nora', 'finn yara', 'yara emeka', 'idris esther'];
  const waiting = ['bruno nora', 'naledi nora', 'nora isla', 'maren idris'];
  // The defaults are there for the type checker, which can't tell that a split gives two parts.
  // Every pair above has both keys.
  const between = (pair: string) => {
    const [from = '', to = ''] = pair.split(' ');
    return { from: id('attendee', from), to: id('attendee', to) };
  };
  // The index spreads the requests over time. The first connection is requested at 9:10 and made
  // at 9:45, the sixth is requested at 14:10. For open invitations the index is the last digit of
  // the minute, from 07:10 to 07:13, so that list has room for ten entries at most.
  return [
    ...connected.map((pair, index) => ({
      ...between(pair),
      state: 'connected' as const,
      requestedDate: clock.at(1, `${9 + index}:10`),
      connectedDate: clock.at(1, `${9 + index}:45`),
    })),
    ...waiting.map((pair, index) => ({
      ...between(pair),
      state: 'waiting' as const,
      requestedDate: clock.at(2, `07:1${index}`),
    })),
  ];
}
