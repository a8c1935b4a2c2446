/*
 * Shows event cards in a search result, on the phone, with an environment and in a branded app,
 * and the hidden button for developer tools. Two events feed the cards: forum has details of many
 * kinds, fair has few.
 */
import { View } from 'react-native';
import { DownloadedEventCard } from '@/components/eventCards/DownloadedEventCard';
import { EventCard } from '@/components/eventCards/EventCard';
import { EventList } from '@/components/eventCards/EventList';
import { DeleteEventButton, DownloadingButton } from '@/components/eventCards/eventCardButtons';
import { EventSearchDevToolsButton } from '@/components/eventDiscovery/EventSearchDevToolsButton';
import { showAlert } from '@/platform/views/alert';
import type { Examples } from '../example';
import { sampleScenery } from '../samplePhotos';

/**
 * The dates cover four days and cross the change to summer time in Lisbon on 31 March 2030. The
 * start at 09:00 UTC is 09:00 there, while the end at 16:00 UTC is 17:00.
 */
const forum = {
  id: 'forum',
  name: 'Harbour Forum',
  startDate: '2030-03-30T09:00:00.000Z',
  endDate: '2030-04-02T16:00:00.000Z',
  timezone: 'Europe/Lisbon',
  location: 'Old Customs House',
  address1: 'Quay 12',
  description: '<p>Four days about ports and the people who live beside them.</p>',
  icon: sampleScenery(200),
  fileSize: 125,
};

/**
 * Has no end, place, description or picture, so it shows how a card does without them. Its start,
 * 09:00 UTC in October, is 10:00 in Lisbon.
 */
const fair = {
  id: 'fair',
  name: 'Seed Fair',
  startDate: '2020-10-03T09:00:00.000Z',
  timezone: 'Europe/Lisbon',
};

/** Leaves room at the top, because the list extends up below its screen's header. */
const belowHeader = { paddingTop: 56 };

export const events: Examples = {
  'Found by a search': () => (
    <View style={belowHeader}>
      <EventList isSearch currentEvents={[forum]} pastEvents={[fair]} myEvents={[fair]} />
    </View>
  ),
  'On the phone': () => <EventList currentEvents={[forum]} pastEvents={[fair]} />,
  'With its environment': () => (
    <DownloadedEventCard {...fair} environment="staging" onDeletePress={() => undefined} />
  ),
  'In a branded app': () => (
    <EventCard
      {...forum}
      isBrandedApp
      actionButton={<DownloadingButton />}
      brandedDeleteButton={<DeleteEventButton styleKey="brandedDeleteIcon" />}
    />
  ),
  'The hidden corner, to hold for ten seconds': () => (
    <View style={{ height: 60 }}>
      <EventSearchDevToolsButton onPress={() => showAlert('Developer Tools')} />
    </View>
  ),
};
