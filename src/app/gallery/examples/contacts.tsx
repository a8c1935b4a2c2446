/*
 * Shows contact lists, a whole contact screen, a speaker's profile, avatars and badges. One set of
 * sample people feeds the lists: byLetter groups them into sections, lettered marks the first row
 * of each letter, and SearchablePeople filters them by a typed term. The avatars and counts read
 * styles from context, so they need the theme's providers above them.
 */
import { useContext, useState } from 'react';
import { View } from 'react-native';
import {
  Avatar,
  Badge1,
  Badge2,
  Badge3,
  ContactList,
  type ContactRow,
  Icon,
  type LetteredRow,
  MultiLevelContactList,
  NotificationBadge,
  ThemeContext,
  useStylesContext,
} from '@/components';
import { ContactListScreen } from '@/components/contacts/ContactListScreen';
import { SpeakerProfileScreen } from '@/components/speakerProfile/SpeakerProfileScreen';
import type { Examples } from '../example';
import { SampleScreen } from '../SampleScreen';
import { samplePortrait } from '../samplePhotos';
import type { SampleTexts } from '../sampleTexts';

const row = { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 32, padding: 16 } as const;
/**
 * A fixed height gives the lists a bounded area of their own; SampleScreen gets the same number.
 */
const screen = { height: 560 };
const ignore = () => undefined;

/**
 * The names serve as ids, so they must be unique, and they must stay in alphabetical order because
 * lettered compares neighbours. Position decides what a row has: Abara at 0 gets a title and a
 * company, Ahlgren at 1 a title, and Almeida at 2 neither but a connection.
 */
const NAMES = [
  'Abara',
  'Ahlgren',
  'Almeida',
  'Bianchi',
  'Brandt',
  'Castro',
  'Chen',
  'Dahl',
  'Eriksen',
  'Farouk',
];

/** Returns sample rows. The first one has everything that a row can show, the others have less. */
const people = ({ person }: SampleTexts): ContactRow[] =>
  NAMES.map((lastName, index) => ({
    id: lastName,
    firstName: person.firstName,
    lastName,
    listItemText: `${person.firstName} ${lastName}`,
    listItemTextOptional1: index % 3 < 2 ? person.title : undefined,
    listItemTextOptional2: index % 3 < 1 ? person.company : undefined,
    listItemBadgeOptional: index === 0 ? person.company : undefined,
    profileImage: index % 2 === 0 ? samplePortrait(index * 40) : undefined,
    connectionStatus: index === 2 ? 'CONNECTED' : undefined,
  }));

/**
 * Builds one section per initial, in the order in which the initials first occur. The ten names
 * give A with three rows, B and C with two, and D, E and F with one. No rows give no sections.
 */
function byLetter(rows: ContactRow[]) {
  // The Set drops repeated initials and keeps the order of insertion.
  const letters = [...new Set(rows.map(({ id }) => id.slice(0, 1)))];
  return letters.map((title) => ({ title, data: rows.filter(({ id }) => id.startsWith(title)) }));
}

/**
 * Keeps the rows flat and puts the letter on the row that begins a new one. Abara gets A, Ahlgren
 * and Almeida get undefined, and Bianchi gets B. Unsorted rows would repeat a letter.
 */
const lettered = (rows: ContactRow[]): LetteredRow[] =>
  rows.map((contact, index) => {
    const letter = contact.id.slice(0, 1);
    // The first row has no predecessor, so the optional chain yields undefined and the row gets
    // its letter. Each slice passed in therefore starts with a header.
    return { ...contact, itemHeader: rows[index - 1]?.id.startsWith(letter) ? undefined : letter };
  });

/**
 * Holds the search term and passes the matching rows back down, so typing goes through onSearch to
 * the state and returns as new data.
 */
function SearchablePeople({ texts }: { texts: SampleTexts }) {
  const [searchTerm, setSearchTerm] = useState('');
  // Just the last name is compared, without regard to case: "CH" finds Bianchi and Chen. An empty
  // term is contained in every name and leaves all ten. With no match the screen gets an empty
  // array, not a section without rows.
  const found = people(texts).filter(({ id }) => id.toLowerCase().includes(searchTerm.toLowerCase()));
  // The option text is key and label at once. The first option is passed as the selected order.
  const orders = texts.options.map((label) => ({ key: label, label, listLabel: label }));
  return (
    <SampleScreen height={screen.height}>
      <ContactListScreen
        headerTitle={texts.event}
        data={found.length > 0 ? [{ data: found }] : []}
        loading={false}
        sortMenuItems={orders}
        selectedSortMenuItem={orders[0]?.key ?? ''}
        searchTerm={searchTerm}
        searchPlaceholder={texts.person.lastName}
        onSearch={setSearchTerm}
        noDataHeaderText={texts.headline}
        noDataBodyText={texts.sentence}
        accessibilityLabel={{ searchButton: 'Search', sortButton: 'Sort', searchCloseButton: texts.cancel }}
      />
    </SampleScreen>
  );
}

export const contacts: Examples = {
  'A speaker with a survey': ({ texts: { place } }) => (
    <View style={screen}>
      <SpeakerProfileScreen
        bindings={{ headerHeight: 0 }}
        about={{ name: 'Ines Abara', company: place, isFeatured: true, links: [], onSocialPress: ignore }}
        surveys={[
          {
            id: 'talk',
            title: 'How was the talk?',
            buttonType: 'outlined',
            buttonText: 'Answer',
            onPress: ignore,
          },
        ]}
        sessions={[]}
        sessionOnPress={ignore}
        sessionsRequireLogin={false}
        isLoggedIn
        onLoginPress={ignore}
        onRefresh={async () => ignore()}
      />
    </View>
  ),
  'A whole screen': SearchablePeople,
  'People by letter': ({ texts }) => (
    <View style={screen}>
      <ContactList headerHeight={0} data={byLetter(people(texts))} />
    </View>
  ),
  'Under titles': ({ texts }) => {
    // The split at 5 puts Abara to Brandt under the first title and Castro to Farouk under the
    // second. As it falls between B and C, no letter appears under both.
    const rows = people(texts);
    return (
      <View style={screen}>
        <MultiLevelContactList
          headerHeight={0}
          showSquareImage
          data={[
            { title: texts.options[0], data: lettered(rows.slice(0, 5)) },
            { title: texts.options[1], data: lettered(rows.slice(5)) },
          ]}
        />
      </View>
    );
  },
  // The same person appears by name alone, with a photo, with a border, as a square and with "+3"
  // in place of the initials.
  Avatars: function Avatars({ texts: { person } }) {
    // The avatars take the style of a contact row, so they look here as they do in the lists.
    const { item } = useStylesContext().styles.lists.contact;
    return (
      <View style={row}>
        <Avatar {...person} contactItemStyle={item} />
        <Avatar {...person} contactItemStyle={item} profileImage={samplePortrait(200)} />
        <Avatar {...person} contactItemStyle={item} profileImage={samplePortrait(20)} showBorder />
        <Avatar {...person} contactItemStyle={item} profileImage={samplePortrait(90)} showSquareImage />
        <Avatar {...person} contactItemStyle={item} formatTextOverride="+3" />
      </View>
    );
  },
  Badges: ({ texts: { options } }) => (
    <View style={{ padding: 16, gap: 12, alignItems: 'flex-start' }}>
      <Badge1>{options[0]}</Badge1>
      <Badge1 variant="secondary">{options[0]}</Badge1>
      <Badge2>{options[1]}</Badge2>
      <Badge2 variant="secondary">{options[1]}</Badge2>
      <Badge3>{options[2]}</Badge3>
      <Badge3 variant="secondary">{options[2]}</Badge3>
    </View>
  ),
  // Counts of one, two and three digits show how the badge copes with width. The last badge has no
  // count and takes the dot style instead.
  Counts: function Counts() {
    const { colors } = useContext(ThemeContext).theme;
    const { profileBadgeDot } = useStylesContext().styles.badges.notificationBadge;
    return (
      <View style={row}>
        {[3, 12, 250].map((count) => (
          <View key={count}>
            <Icon name="schedule_medium" color={colors.fontBase} />
            <NotificationBadge notificationCount={count} />
          </View>
        ))}
        <View>
          <Icon name="profile_medium" color={colors.fontBase} />
          <NotificationBadge customStyles={profileBadgeDot} />
        </View>
      </View>
    );
  },
};
