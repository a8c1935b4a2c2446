/*
 * Collects the card style tables, from plain text cards to photo, video and appointment ones, into
 * a single object keyed by card name. It is a plain object with no styling of its own, so the look
 * of a card is changed in that card's module.
 */
import { appointmentLeftBarSection } from './appointmentLeftBarSection';
import { card1 } from './card1';
import { card2 } from './card2';
import { card2Appointment } from './card2Appointment';
import { card3 } from './card3';
import { card4 } from './card4';
import { card4Appointment } from './card4Appointment';
import { eventCard } from './eventCard';
import { exhibitorCategoryCard } from './exhibitorCategoryCard';
import { largePhotoCard1 } from './largePhotoCard1';
import { largePhotoCard2 } from './largePhotoCard2';
import { largePhotoCard3 } from './largePhotoCard3';
import { menuCard } from './menuCard';
import { miniPhotoCard } from './miniPhotoCard';
import { pendingRequestCard } from './pendingRequestCard';
import { photoCard } from './photoCard';
import { pollCard } from './pollCard';
import { questionCard } from './questionCard';
import { schedule } from './schedule';
import { sponsorCard } from './sponsorCard';
import { videoCard } from './videoCard';
import { videoPhotoCard } from './videoPhotoCard';

/**
 * A new card needs both an import and an entry here, or it will be missing from cards. The
 * shorthand form makes each key equal to the imported name, so renaming an export here also
 * renames the key that readers of cards look up. The order of the entries has no effect on lookup
 * by name.
 */
export const cards = {
  card1,
  card2,
  card2Appointment,
  card3,
  photoCard,
  miniPhotoCard,
  videoPhotoCard,
  largePhotoCard1,
  videoCard,
  largePhotoCard2,
  largePhotoCard3,
  schedule,
  questionCard,
  pollCard,
  card4,
  card4Appointment,
  exhibitorCategoryCard,
  eventCard,
  menuCard,
  sponsorCard,
  appointmentLeftBarSection,
  pendingRequestCard,
};
