import type { Discussion, OnDemandVideo, SeedDocument, Webcast } from '../types';
import type { Forum } from './forum';
import { type ProgrammeSession, programme } from './programme';

/** Recordings of the first day, and two films that belong to no session. */
export function createVideos(forum: Forum): OnDemandVideo[] {
  const { id, picture } = forum;
  const video = (key: string, displayName: string, minutes: number, sessionId?: string): OnDemandVideo => ({
    id: id('video', key),
    displayName,
    duration: minutes * 60_000,
    thumbnail: picture(`videos/${key}.png`),
    url: `https://video.example/fernlight/${key}.m3u8`,
    ...(sessionId && { sessionId }),
  });
  const recorded = streamedSessions().filter(([, { day }]) => day === 1);
  return [
    video('pavilion', 'How the pavilion is built in nine days', 6),
    ...recorded.map(([key, { name }]) => video(key, name, 58, id('session', key))),
    video('last-year', 'Last year in four minutes', 4),
  ];
}

export function createWebcasts({ id }: Forum): Webcast[] {
  return streamedSessions().map(([key]) => ({
    sessionId: id('session', key),
    format: 'Live',
    videoUrl: `https://live.example/fernlight/${key}.m3u8`,
  }));
}

function streamedSessions() {
  return Object.entries<ProgrammeSession>(programme).filter(([, { isStreamed }]) => isStreamed);
}

export function createDiscussions({ id, clock }: Forum): Discussion[] {
  const people = (...names: string[]) => names.map((name) => id('attendee', name));
  return [
    {
      id: id('discussion', 'first street'),
      title: 'Which street would you close first?',
      description: 'Name it, show a picture, say who will complain. The best answer gets two traffic cones.',
      isFeatured: true,
      participants: people('finn', 'yara', 'niamh', 'gabriel', 'naledi'),
    },
    {
      id: id('discussion', 'small budgets'),
      title: 'Big ideas for tiny budgets',
      description: 'What did you do with less than a thousand?',
      participants: people('selma', 'malik', 'esther'),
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

/** The event guide shows the featured discussion also to those who are not logged in. */
export function featuredDiscussionDocument({ eventId }: Forum, discussions: Discussion[]): SeedDocument[] {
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
