import type { ReactElement } from 'react';
import { G } from 'react-native-svg';
import {
  Confetti,
  Fade,
  LOGO_HEIGHT,
  MakerLogo,
  MissingEventPicture,
  MissingPhoto,
  RankBadge,
  Spot,
  Stripes,
  WinnersTrophy,
} from './illustrations';

interface Picture {
  drawing: ReactElement;
  /** Height of the view box, if it isn't square. */
  height?: number;
  /**
   * Whether to always show the whole drawing instead of cropping it to fill the area. Its background fills the rest.
   */
  isWhole?: boolean;
  /** Whether the drawing is a pattern that covers a larger area by repeating instead of scaling. */
  isTile?: boolean;
}

const person: Picture = { drawing: <MissingPhoto drawing="user-fill" /> };
const stand: Picture = { drawing: <MissingPhoto drawing="storefront" /> };
const messages: Picture = { drawing: <Spot drawing="chat-centered-dots" /> };

const makerLogo = (color: string): Picture => ({
  drawing: <MakerLogo color={color} />,
  height: LOGO_HEIGHT,
});

/** The app's own pictures by the keys that screens pass to components. `PlaceholderImage` draws them. */
export const placeholderImages = {
  speaker_placeholder: { drawing: <Spot drawing="microphone-stage" /> },
  attendee_placeholder: { drawing: <Spot drawing="users-three" /> },
  profile_image_placeholder: person,
  profile_image_placeholder2: person,
  dynamicProfile_default_empty_large: person,
  temporary_speaker_eventStaff_placeholder: person,
  speaker_card_placeholder: person,
  exhibitor_card_placeholder: stand,
  exhibitor_profile_placeholder: stand,
  generic_card_placeholder: person,
  venue_map_card_placeholder: {
    drawing: (
      // Moved up, into the centre of the area that the card's texts leave free.
      <G transform="translate(0 -30)">
        <MissingPhoto drawing="map-trifold" />
      </G>
    ),
    isWhole: true,
  },
  event_guide_placeholder: { drawing: <MissingEventPicture isOnDark /> },
  event_icon_on_light: { drawing: <MissingEventPicture /> },
  event_icon_on_dark: { drawing: <MissingEventPicture isOnDark /> },
  group_3: { drawing: <MissingPhoto drawing="browser" /> },

  announcements: { drawing: <Spot drawing="megaphone" /> },
  calendar_placeholder: { drawing: <Spot drawing="calendar-dots" /> },
  calender_background: { drawing: <Spot drawing="calendar-star" /> },
  exhibitor_placeholder: { drawing: <Spot drawing="storefront" /> },
  exhibitor_question_mark_placeholder: { drawing: <Spot drawing="storefront" remark="question" /> },
  locked_placeholder: { drawing: <Spot drawing="lock-key" /> },
  message_placeholder: messages,
  chatBusyPlaceholder: messages,
  messages_placeholder: { drawing: <Spot drawing="chats" /> },
  search_placeholder: { drawing: <Spot drawing="magnifying-glass" /> },
  venue_map_placeholder: { drawing: <Spot drawing="map-trifold" /> },
  floorplans_error: { drawing: <Spot drawing="map-trifold" remark="warning" /> },
  documents: { drawing: <Spot drawing="files" /> },
  questions: { drawing: <Spot drawing="chat-centered-text" /> },
  polls: { drawing: <Spot drawing="chart-bar" /> },
  survey: { drawing: <Spot drawing="clipboard-text" /> },
  settings: { drawing: <Spot drawing="gear-six" /> },
  irregular_check: { drawing: <Spot drawing="check-circle" /> },
  spot_checkmark: { drawing: <Spot drawing="seal-check" /> },
  badge_error: { drawing: <Spot drawing="identification-badge" remark="warning" /> },
  scan_badge: { drawing: <Spot drawing="identification-badge" /> },
  empty_state_eventId: { drawing: <Spot drawing="ticket" /> },
  empty_state_looking: { drawing: <Spot drawing="binoculars" /> },

  gameTrophy: { drawing: <Spot drawing="trophy" /> },
  game_trophy: { drawing: <WinnersTrophy /> },
  game_badge_first_place: { drawing: <RankBadge rim="#FFC928" face="#947100" /> },
  game_badge_second_place: { drawing: <RankBadge rim="#C5CDD5" face="#64707C" /> },
  game_badge_third_place: { drawing: <RankBadge rim="#C47A4A" face="#7A3E1D" /> },
  optInGameController: { drawing: <Spot drawing="game-controller" /> },
  joinGameConfirmationBackground: { drawing: <Confetti /> },

  eventguide_bg_gradient: { drawing: <Fade id="guide" from={0.18} to={0.02} /> },
  question_pending_tile: { drawing: <Stripes />, isTile: true },
  card_background_session: { drawing: <Spot drawing="clock" /> },
  white_scrim: { drawing: <Fade id="scrim" color="#FFFFFF" from={0} to={1} /> },
  zozira_logo_gray: makerLogo('#69717A'),
  zozira_logo_onLight: makerLogo('#1A2026'),
  zozira_logo_onDark: makerLogo('#FFFFFF'),
} satisfies Record<string, Picture>;

export type PlaceholderImageKey = keyof typeof placeholderImages;

/** Returns the image for a key, or undefined if there is no such image. */
export const findPlaceholderImage = (key: string): Picture | undefined =>
  Object.hasOwn(placeholderImages, key) ? placeholderImages[key as PlaceholderImageKey] : undefined;
