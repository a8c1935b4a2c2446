/*
 * Shows the cards of the library in two sets: cards holds those for messages, content, rows, menu
 * entries and sponsors, and largeCards holds those built around a large picture. Entries turn the
 * sample texts into props and stack the cards in a Column. Where several cards share props, these
 * are gathered in one object and spread first, so what follows on a card is what sets it apart.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import {
  Card1,
  Card2,
  Card2Appointment,
  Card3,
  Card4,
  Card4Appointment,
  Card4Content,
  CardList,
  LargePhotoCard1,
  LargePhotoCard2,
  LargePhotoCard3,
  LoginCard,
  MenuCard,
  SponsorsCard,
  VideoPhotoCard,
} from '@/components';
import type { Examples } from '../example';
import { samplePortrait, sampleScenery } from '../samplePhotos';

const TIME = '10:30 – 11:15';
/**
 * Carries the name of the prop so that the shorthand can put it into the shared objects below.
 */
const onPress = () => undefined;

/**
 * Gives the cards the same side margin and a gap of 16, so that no card needs a margin of its own.
 */
const Column = ({ children }: { children: ReactNode }) => (
  <View style={{ paddingHorizontal: 16, gap: 16 }}>{children}</View>
);

export const cards: Examples = {
  Messages: ({ texts: { headline, sentence, paragraph, action } }) => {
    // Card1 appears twice with these props. The button type and the background image are left out
    // here because they are what the two compare.
    const card = { title: headline, subtitle: sentence, buttonText: action, onPress };
    return (
      <Column>
        <Card1 {...card} buttonType="text" backgroundImageKey="survey" />
        <Card1 {...card} buttonType="outlined" />
        <Card3 headerText={headline} messageText={paragraph} buttonText={action} />
        <LoginCard onLoginPressed={onPress} />
      </Column>
    );
  },
  Content: ({ texts: { session, place, action, cancel, sentence } }) => {
    // The const assertion keeps the icon name as a literal type. In a separate object it would
    // otherwise widen to string, which does not fit a prop that takes a fixed set of names.
    const card = { title: session, subtitle: place, subtitleIcon: 'location_small', onPress } as const;
    return (
      <Column>
        <Card2
          {...card}
          subtitle2={TIME}
          badge={sentence}
          showStreamingNow
          backgroundImageKey="card_background_session"
          actions={[
            { text: action, icon: 'question_medium', badge: { icon: 'time_small', text: '12' }, onPress },
            { text: cancel, icon: 'poll_medium', onPress },
          ]}
        />
        <Card2Appointment {...card} subtitle2={TIME} status="pending" />
      </Column>
    );
  },
  // The rows are passed as an array of elements, so each needs a key that is unique in the list.
  // Two rows have the same icon button, once at rest and once with the loader, and two show an
  // appointment by status.
  Rows: ({ texts: { session, place, action, sentence } }) => {
    // The time stands in the subtitle here, which leaves subtitle2 free for the place. In the
    // content cards it is the other way round.
    const row = { title: session, subtitle: TIME };
    // Shared by the resting and the loading row, so that the loader is the one difference between
    // their buttons. The label names the action for screen readers, as the icon has no text.
    const add = { iconName: 'add_session_medium', size: 'medium', accessibilityLabel: action } as const;
    return (
      <Column>
        <CardList
          badge={sentence}
          items={[
            <Card4Content key="add" {...row} subtitle2={place} buttonType="icon" buttonProps={add} />,
            <Card4Content key="adding" {...row} buttonType="icon" buttonProps={add} showLoader />,
            <Card4Appointment key="confirmed" {...row} status="confirmed" />,
            <Card4Appointment key="pending" {...row} status="pending" />,
          ]}
        />
        <Card4 {...row} showStreamingNow buttonType="text" buttonProps={{ label: action }} />
      </Column>
    );
  },
  'Menu entries and sponsors': ({ texts: { headline, sentence, place, person, event } }) => {
    // The second sponsor has no picture, which shows how the card presents a name alone.
    const sponsors = [
      { id: 'one', name: person.company, profileImage: samplePortrait(200) },
      { id: 'two', name: event },
    ];
    // SponsorsCard appears with one sponsor, by slice(0, 1), and then with both, because a single
    // one and several can need different layouts.
    return (
      <Column>
        <MenuCard
          title={place}
          subtitle="12"
          description={sentence}
          iconProps={{ iconName: 'forward_medium' }}
        />
        <MenuCard title={headline} isDisabled />
        <SponsorsCard sponsors={sponsors.slice(0, 1)} />
        <SponsorsCard sponsors={sponsors} />
      </Column>
    );
  },
};

export const largeCards: Examples = {
  // The numbers given to sampleScenery differ from card to card, so the pictures can be told
  // apart.
  Photos: ({ texts: { session, place, action } }) => (
    <Column>
      <LargePhotoCard1
        imageURL={sampleScenery(20)}
        titleText={session}
        subtitleText={place}
        buttonText={action}
      />
      <LargePhotoCard2 imageURL={sampleScenery(140)} text={session} onPress={onPress} />
      <LargePhotoCard3
        imageURL={sampleScenery(210)}
        titleText={session}
        subtitleText={place}
        subtitleIcon="link_small"
      />
    </Column>
  ),
  // The subtitle is a running time here, matched by the clock icon, and not a place as on the
  // photo cards.
  Video: ({ texts: { session, action } }) => (
    <Column>
      <VideoPhotoCard
        imageURL={sampleScenery(290)}
        titleText={session}
        subtitleText="12:04"
        subtitleIcon="time_small"
        buttonText={action}
      />
    </Column>
  ),
};
