/*
 * Builds the recordings, live webcasts and discussions of the event from the programme and from
 * texts written here. Videos and webcasts are derived by filtering the programme, so a change
 * there changes them too; the discussions are fixed. Records refer to sessions and attendees by
 * calling id with a kind and a key, which relies on the same pair giving the same id elsewhere.
 * The output of createDiscussions is meant to be passed to featuredDiscussionDocument, which turns
 * the featured entry into a separate document.
 */
import type { DemoDiscussion, DemoWebcast, OnDemandVideo, SeedDocument } from '../types';
import type { Forum } from './forum';
import { type ProgrammeSession, programme } from './programme';

/** Creates recordings of the talks and conversations on the first day. */
export function createVideos({ id, picture }: Forum): OnDemandVideo[] {
  // The index counts the sessions left after the filter, so a new first-day talk shifts the
  // durations of those behind it, but not their ids. The remainder keeps the factor between 2281
  // and 3480: indexes 0, 1, 2 and 3 give 3480, 3043, 2606 and 3369, each times 1000.
  return Object.entries<ProgrammeSession>(programme)
    .filter(([, { day, format }]) => day === 1 && (format === 'Talk' || format === 'Conversation'))
    .map(([key, { name }], index) => ({
      id: id('video', key),
      sessionId: id('session', key),
      displayName: name,
      duration: (3480 - ((index * 437) % 1200)) * 1000,
      thumbnail: picture(`videos/${key}.png`),
    }));
}

/**
 * Covers streamed sessions of any day and format, so a streamed talk on the first day has both a
 * webcast and a recording with the same sessionId.
 */
export function createWebcasts({ id }: Forum): DemoWebcast[] {
  return Object.entries<ProgrammeSession>(programme)
    .filter(([, { isStreamed }]) => isStreamed)
    .map(([key]) => ({ sessionId: id('session', key), format: 'Live' }));
}

export function createDiscussions({ id, clock }: Forum): DemoDiscussion[] {
  // Participants are listed by hand, not collected from the messages, so somebody can take part
  // without having written anything.
  const people = (...names: string[]) => names.map((name) => id('attendee', name));
  // Leaves out the time, because replies have none; top-level messages add sentAt after spreading
  // this result.
  const says = (name: string, text: string) => ({ from: id('attendee', name), text });
  return [
    {
      id: id('discussion', 'first street'),
      title: 'Which street would you close first?',
      description: 'Name it, show a picture, say who will complain. The best answer gets two traffic cones.',
      isFeatured: true,
      participants: people('finn', 'yara', 'niamh', 'gabriel', 'naledi'),
      messages: [
        {
          ...says('idris', 'Welcome! One street each, and be kind to the people who park there.'),
          sentAt: clock.at(1, '09:05'),
        },
        {
          ...says('finn', 'Mill Lane, outside the school. The bakery will complain, then sell more buns.'),
          sentAt: clock.at(1, '09:40'),
          replies: [
            says('yara', 'Ours did exactly that.'),
            says('niamh', 'Start with Fridays, and count the bicycles.'),
          ],
        },
        {
          ...says('naledi', 'The harbour road, on summer evenings. Only the gulls would object.'),
          sentAt: clock.at(1, '11:15'),
        },
      ],
    },
    {
      id: id('discussion', 'small budgets'),
      title: 'Big ideas for tiny budgets',
      description: 'What did you do with less than a thousand?',
      isRecommended: true,
      participants: people('selma', 'malik', 'esther'),
      messages: [
        {
          ...says('selma', 'Forty chairs from a closed cinema. The square has not been empty since.'),
          sentAt: clock.at(1, '14:20'),
        },
      ],
    },
    {
      id: id('discussion', 'dinner partners'),
      title: 'Looking for a dance partner for tonight',
      description: 'Two left feet welcome.',
      startDate: clock.at(2, '08:00'),
      endDate: clock.at(2, '23:00'),
      participants: people('rosa', 'tevita'),
    },
    {
      id: id('discussion', 'monday'),
      title: 'What will you do on Monday?',
      description: 'Opens on the last day. Bring a promise.',
      startDate: clock.at(3, '08:00'),
      endDate: clock.at(10, '18:00'),
      participants: [],
    },
  ];
}

/**
 * Returns the document with which the event guide shows the featured discussion, even to users who aren't logged in.
 */
export function featuredDiscussionDocument(
  { eventId }: Forum,
  discussions: DemoDiscussion[],
): SeedDocument[] {
  // The documents share storedAs, so no more than one discussion should be featured; with none,
  // the list is empty. The count of 5 is a literal that equals the number of participants in
  // 'first street', and doesn't follow changes to that list.
  return discussions
    .filter(({ isFeatured }) => isFeatured)
    .map(({ id, title, description }) => ({
      type: 'FeaturedDiscussion',
      id,
      storedAs: eventId,
      eventId,
      title,
      description,
      status: 'ACTIVE',
      textStatus: 'ACTIVE',
      textCustomTimeFrameEnabled: false,
      discussionType: 'TEXT',
      isFeatured: true,
      participationHistoryCount: 5,
    }));
}
