import { fernlightId } from '../../../sandbox/events/fernlight/forum';
import type { Stops } from '../stop';

const pageOf = (speaker: string) => `guide/speaker/${fernlightId('speaker', speaker)}`;

export const stops: Stops = {
  speakers: { at: 'guide/speakers', shows: 'Tomas Lindqvist' },
  featuredSpeaker: { at: pageOf('leilaHaddadi'), shows: 'FEATURED SPEAKER' },
  speakerFiles: {
    at: pageOf('danielAsante'),
    act: ({ page }) => page.getByTestId('speaker-detail-screen-attachments').scrollIntoViewIfNeeded(),
    shows: 'Attachments',
  },
  unknownSpeaker: { at: pageOf('nobody'), shows: 'No speakers found' },
};
