/**
 * Holds the speakers' profiles as plain data, keyed by short names, and derives the type of valid
 * keys from them. The interface describes a single profile, and the table is checked against it
 * without losing its exact keys, so a reference to an unknown speaker fails to compile. Keys are
 * identifiers only and don't always match the name displayed, so read names from the profile. The
 * featured positions run from 1 to 8 without gaps or repeats, and a new one should keep it that
 * way. A website is a bare path such as 'shadeworks', to which whoever uses it must add the base
 * address.
 */
export interface Speaker {
  /**
   * Can differ from the start of the key, and may contain a space or accents, as in 'Mei Ling' or
   * 'Zoë', so don't split or compare names by simple letters.
   */
  firstName: string;
  /**
   * May consist of several words or be hyphenated. Splitting a full name at the last space would
   * cut such names in the wrong place, which is why the two parts are stored separately.
   */
  lastName: string;
  /**
   * The position at work, such as 'Transit Planner'. Forms of address such as 'Dr.' belong in
   * prefix.
   */
  title: string;
  /**
   * Free text for display, not a reference to an exhibitor, so changing it here doesn't touch a
   * company's stand. It is required even for somebody without an employer, in which case the table
   * has 'Independent'.
   */
  company: string;
  /**
   * Plain text without markup, in one string. The texts use the typographic apostrophe, which
   * needs no escaping within single quotes, and double quotes for titles of works.
   */
  biography: string;
  /**
   * Goes before the name and includes its full stop, as in 'Dr.' or 'Prof.'. Leave it out rather
   * than setting an empty string, as the other entries do.
   */
  prefix?: string;
  /**
   * Letters that go after the name, such as 'P.E.'. Together with prefix and the two names, it has
   * the same field names as the fullName group in the profile settings.
   */
  designation?: string;
  /** The speaker's position among the featured speakers in the event guide. */
  featured?: number;
  /** The path of a web page about the speaker. */
  website?: string;
}

/** The speakers by key, with which the programme refers to them. */
export const speakers = {
  amaraOkonjo: {
    firstName: 'Amara',
    lastName: 'Okonjo-Reyes',
    title: 'Director of Street Design',
    company: 'City of Port Larkin',
    biography:
      'Amara took 14,000 parking spaces out of Port Larkin and was re-thanked for it. She trained as a nurse before she turned to streets, and still measures a junction by who dares to cross it at half past three.',
    featured: 1,
    website: 'twelve-crossings',
  },
  tomasLindqvist: {
    firstName: 'Tomas',
    lastName: 'Lindqvist',
    title: 'Transit Planner',
    company: 'Norrvik Regional Transport',
    biography:
      'Tomas redrew the bus network of a region of 300,000 people on one sheet of paper, then spent four years making it true. He writes timetables for fun and rides night buses for research.',
    featured: 2,
  },
  leilaHaddadi: {
    firstName: 'Leïla',
    lastName: 'Haddadi',
    title: 'Founder',
    company: 'Shadeworks',
    biography:
      'Leïla maps heat at the height of a child. Her studio plants, hangs and weaves shade in schoolyards from Oran to Odessa, and publishes every pattern for others to copy.',
    prefix: 'Dr.',
    featured: 3,
    website: 'shadeworks',
  },
  kaiNakamori: {
    firstName: 'Kai',
    lastName: 'Nakamori',
    title: 'Head of Housing Innovation',
    company: 'Hillside Homes Trust',
    biography:
      'Kai builds homes that can be taken apart again. He has led three co-operative estates from first meeting to first baby, and keeps a list of everything that went wrong on the way.',
    featured: 4,
  },
  ingridSolheim: {
    firstName: 'Ingrid',
    lastName: 'Solheim',
    title: 'Mayor',
    company: 'Municipality of Fjellhavn',
    biography:
      'Ingrid won office by eleven votes with a promise to publish every contract. Two terms later her town answers questions before they are asked, and she has never once missed the Thursday ferry.',
    featured: 5,
  },
  rafaelMontoya: {
    firstName: 'Rafael',
    lastName: 'Montoya Vidal',
    title: 'Grid Engineer',
    company: 'Sol Común',
    biography:
      'Rafael wires neighbourhoods so that they can lend each other electricity. He started with four houses and a borrowed battery; the same software now balances 61,000 roofs.',
    featured: 6,
  },
  priyaRaghunath: {
    firstName: 'Priya',
    lastName: 'Raghunath',
    title: 'Professor of Urban Data',
    company: 'Tidewell University',
    biography:
      'Priya teaches cities to count what matters and to stop counting the rest. Her book "The Honest Dashboard" is required reading in nine town halls and banned in one.',
    prefix: 'Prof.',
    featured: 7,
    website: 'the-honest-dashboard',
  },
  samuelOduya: {
    firstName: 'Samuel',
    lastName: 'Oduya',
    title: 'Market Architect',
    company: 'Oduya & Daughters',
    biography:
      'Samuel designs markets with the people who sell in them. His covered market in Kisanga has no architect on its plaque, only the names of 212 traders.',
    featured: 8,
  },
  hannahBrandt: {
    firstName: 'Hannah',
    lastName: 'Brandtner',
    title: 'Cycling Officer',
    company: 'Stadt Weidenau',
    biography:
      'Hannah runs the smallest cycling budget in her country and the longest list of finished projects. She believes in paint, patience and photographs taken before nine in the morning.',
  },
  jonasVerhoeve: {
    firstName: 'Jonas',
    lastName: 'Verhoeve',
    title: 'Freight Lead',
    company: 'Lastmeter',
    biography:
      'Jonas moves parcels by boat, bike and, once, by donkey. He advises cities on deliveries that nobody hears.',
  },
  mireilleDuval: {
    firstName: 'Mireille',
    lastName: 'Duvalier-Roy',
    title: 'Accessibility Consultant',
    company: 'Open Kerb',
    biography:
      'Mireille audits streets from her wheelchair and invoices by the step. Her checklist of 31 questions has been translated by volunteers into 18 languages.',
  },
  danielAsante: {
    firstName: 'Daniel',
    lastName: 'Asantewaa',
    title: 'School Streets Coordinator',
    company: 'Brightgate Council',
    biography:
      'Daniel closed the road outside his daughter’s school for a day and never gave it back. He has since helped 90 schools do the same.',
  },
  yukiArimoto: {
    firstName: 'Yuki',
    lastName: 'Arimoto',
    title: 'Station Designer',
    company: 'Studio Arimoto',
    biography:
      'Yuki designs places to wait. Her benches, clocks and quiet corners can be found in 47 stations, and she has sat in every one of them for a whole day.',
  },
  oliviaFairbairn: {
    firstName: 'Olivia',
    lastName: 'Fairbourne',
    title: 'Community Land Organiser',
    company: 'Saltmarsh Land Trust',
    biography:
      'Olivia has talked eleven landowners into selling for less. The homes that followed can never be sold for more.',
  },
  mateoQuispe: {
    firstName: 'Mateo',
    lastName: 'Quispe Luna',
    title: 'Architect',
    company: 'Taller Ladera',
    biography:
      'Mateo builds on slopes that others call unbuildable, together with the people who already live there. His stairs have won prizes; his drains have saved lives.',
  },
  annikaWesterberg: {
    firstName: 'Annika',
    lastName: 'Westerbrook',
    title: 'Retrofit Programme Manager',
    company: 'Warm Rooms Alliance',
    biography:
      'Annika insulates whole streets at once, with tenants inside. She can tell the age of a wall by knocking on it.',
  },
  chidiNwosu: {
    firstName: 'Chidi',
    lastName: 'Nwosu-Hale',
    title: 'Tenant Representative',
    company: 'Union of Lower Quay',
    biography:
      'Chidi has represented the same 340 households for sixteen years. He speaks fluent landlord and is often asked to translate.',
  },
  sofiaMarchetti: {
    firstName: 'Sofia',
    lastName: 'Marchettini',
    title: 'Timber Engineer',
    company: 'Fibra Structures',
    biography:
      'Sofia makes wood do what concrete used to. Her eleven-storey library has no steel above the ground floor and smells wonderful.',
    designation: 'P.E.',
  },
  bashirRahmani: {
    firstName: 'Bashir',
    lastName: 'Rahmanzai',
    title: 'Flood Resilience Adviser',
    company: 'Low Ground Collective',
    biography:
      'Bashir grew up on a river that moved house every few years. He now helps towns make room for water before the water asks.',
  },
  elenaPetrova: {
    firstName: 'Elena',
    lastName: 'Petrosyan',
    title: 'Heat Network Engineer',
    company: 'Undertow Energy',
    biography:
      'Elena warms hospitals with sewage and is tired of the jokes. Her networks have replaced 22 boiler houses without a single cold shower.',
  },
  graceKimathi: {
    firstName: 'Grace',
    lastName: 'Kimathi',
    title: 'Director',
    company: 'Repair Commons',
    biography:
      'Grace runs 26 workshops where things get a second life. Last year they fixed 70,000 objects and, by her own count, nine marriages.',
  },
  liamOConnell: {
    firstName: 'Liam',
    lastName: 'O’Conaill',
    title: 'Urban Forester',
    company: 'Canopy Office',
    biography:
      'Liam has planted a tree on every day of his working life. He can also tell you which ones died, and why it was the contract.',
  },
  fatimaZahraoui: {
    firstName: 'Fatima',
    lastName: 'Zahraoui',
    title: 'Water Historian',
    company: 'Institute for Old Wells',
    biography:
      'Fatima reads cities by their fountains. Her walking tours end, always, with a glass of something cold.',
    prefix: 'Dr.',
  },
  noahSteinfeld: {
    firstName: 'Noah',
    lastName: 'Steinfelder',
    title: 'Climate Budget Officer',
    company: 'City of Karlsmünde',
    biography:
      'Noah puts carbon next to cash in the yearly budget, in the same font. His council now argues about both.',
  },
  carmenIbarra: {
    firstName: 'Carmen',
    lastName: 'Ibarrola',
    title: 'Playground Designer',
    company: 'Patio de Todos',
    biography:
      'Carmen designs playgrounds with no fence, no gate and very few rules. Grandparents are her toughest clients.',
  },
  wilhelmFrost: {
    firstName: 'Wilhelmina',
    lastName: 'Frostad',
    title: 'Lighting Artist',
    company: 'Half Past Dusk',
    biography:
      'Wilhelmina lights bridges, underpasses and the long way home. She works only between sunset and the last tram.',
  },
  arjunMehrotra: {
    firstName: 'Arjun',
    lastName: 'Mehrotra',
    title: 'Night-time Mayor',
    company: 'City of Belhaven',
    biography:
      'Arjun looks after everything that happens in Belhaven between nine and five, the other nine and five. He naps professionally.',
  },
  zoeCallahan: {
    firstName: 'Zoë',
    lastName: 'Callaghan-Moss',
    title: 'Library Director',
    company: 'Fenwick Public Libraries',
    biography:
      'Zoë lends out drills, telescopes and, on rainy days, the building itself. Her libraries have the longest opening hours in the country and no late fees.',
  },
  tariqBelmont: {
    firstName: 'Tariq',
    lastName: 'Belmonte',
    title: 'Street Theatre Producer',
    company: 'Kerbside Players',
    biography:
      'Tariq turns consultations into performances. People stay to the end, which is more than can be said for most consultations.',
  },
  meiLingTan: {
    firstName: 'Mei Ling',
    lastName: 'Tan-Whitford',
    title: 'Chief Data Steward',
    company: 'City of Tembusu Bay',
    biography:
      'Mei Ling decides which data her city does not collect. She has deleted more than most people have stored.',
  },
  henrikDalgaard: {
    firstName: 'Henrik',
    lastName: 'Dalgaardsen',
    title: 'Open-source Lead',
    company: 'Civic Toolshed',
    biography:
      'Henrik maintains the permit software of 140 towns, most of which have never met him. He answers bug reports with postcards.',
  },
  adaeze: {
    firstName: 'Adaeze',
    lastName: 'Ikwuemesi',
    title: 'Service Designer',
    company: 'Plain Counter',
    biography:
      'Adaeze shortened a 19-page housing form to a conversation. She collects bad letters from authorities and reads them aloud at parties.',
  },
  lucasFerreira: {
    firstName: 'Lucas',
    lastName: 'Ferreirinha',
    title: 'Sensor Sceptic',
    company: 'Independent',
    biography:
      'Lucas installed 4,000 sensors and then wrote the paper that explains why 3,600 of them were not needed. He has been invited to speak ever since.',
  },
  ruthAbernathy: {
    firstName: 'Ruth',
    lastName: 'Abernethy-Cole',
    title: 'Facilitator',
    company: 'The Long Table',
    biography:
      'Ruth has chaired 600 public meetings and ended every one of them on time. She brings her own biscuits.',
  },
  oscarBergstrom: {
    firstName: 'Oscar',
    lastName: 'Bergström-Díaz',
    title: 'Citizens’ Assembly Lead',
    company: 'Lot & Voice',
    biography:
      'Oscar draws people by lottery and lets them decide. Four of his assemblies became law; one became a choir.',
  },
  nadiaKowalczyk: {
    firstName: 'Nadia',
    lastName: 'Kowalczewska',
    title: 'Procurement Reformer',
    company: 'Fair Tender',
    biography:
      'Nadia believes that good cities are bought well. Her one-page tender has been used 2,300 times.',
  },
  benjaminTuhoe: {
    firstName: 'Ben',
    lastName: 'Te Rangihau',
    title: 'River Guardian',
    company: 'Awa Trust',
    biography:
      'Ben speaks for a river that is legally a person. Developers have learned to ask how it is doing.',
  },
  clara: {
    firstName: 'Clara',
    lastName: 'Winterbottom',
    title: 'Economist',
    company: 'Ledger & Lantern',
    biography:
      'Clara works out what a bench is worth. The answer is in her talk, and it is more than you think.',
    prefix: 'Dr.',
  },
  joaoSantiago: {
    firstName: 'João',
    lastName: 'Santarém',
    title: 'Journalist',
    company: 'The Ninth Ward',
    biography:
      'João has covered town halls for twenty years and hosts the forum’s evening conversations. He knows where the good chairs are.',
  },
  ellenMarlowe: {
    firstName: 'Ellen',
    lastName: 'Marlowe-Birch',
    title: 'Forum Director',
    company: 'Fernlight',
    biography:
      'Ellen founded Fernlight in a borrowed greenhouse. She still opens the doors herself on the first morning, and still loses her voice by the second.',
  },
} satisfies Record<string, Speaker>;

/**
 * A union of the literal keys, such as 'clara' or 'adaeze'. This works because the table uses
 * satisfies: annotated as a Record of strings, its keys would widen to string and a misspelt key
 * would pass. Adding a speaker extends the union by itself, and removing or renaming one makes the
 * compiler point out the places that still use the old key with this type.
 */
export type SpeakerKey = keyof typeof speakers;
