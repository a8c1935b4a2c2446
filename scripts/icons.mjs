// Writes the Phosphor icons that the app uses into the component library, so that the bundle contains no others. Run
// `node scripts/icons.mjs` after a change.
import { readFileSync, writeFileSync } from 'node:fs';
import { run } from './setup.mjs';

// Phosphor's icon for each of the app's icons. The last word of the app's name may be a size. Most small icons use
// the bold variant, which stays legible.
const ICONS = {
  add_2: 'plus',
  add_session_medium: 'plus-circle',
  adjust_medium: 'sliders-horizontal',
  afternoon_large: 'sun',
  airport: 'airplane-tilt',
  approve_medium: 'check-circle',
  attendees: 'users',
  back_large: 'caret-left',
  back_medium: 'arrow-left',
  blocked_medium: 'prohibit',
  boarding_pass: 'ticket',
  calendar: 'calendar-dots',
  checkmark_medium: 'check',
  checkmark_small: 'check-fat-fill',
  clear_entry_medium: 'x-circle-fill',
  close_medium: 'x',
  close_small: 'x-bold',
  closed_eye: 'eye-slash',
  cocktails: 'cheers',
  collapse_large: 'caret-up',
  collapse_medium: 'caret-up',
  collapse_small: 'caret-up-bold',
  community_filled_medium: 'users-three-fill',
  community_medium: 'users-three',
  connected: 'user-check',
  connected_pair: 'handshake',
  connection_add: 'user-plus',
  connections: 'users',
  crop_photo: 'crop',
  current_time_medium: 'caret-right-fill',
  decline_medium: 'x-circle',
  digital_badge: 'qr-code',
  download_medium: 'download-simple',
  copy_medium: 'copy',
  edit_medium: 'pencil-simple',
  email: 'envelope-simple',
  email_small: 'envelope-simple-bold',
  evening_large: 'moon',
  exclamation_medium: 'warning-circle',
  exhibitor_marker: 'storefront-fill',
  exhibitor_small: 'storefront-bold',
  exhibitors: 'storefront',
  exit_full_screen: 'corners-in',
  expand_small: 'caret-down-bold',
  eye: 'eye',
  facebook_small: 'facebook-logo-fill',
  file_large: 'file-text',
  filter: 'funnel',
  filter_exhibitor_marker: 'storefront',
  filter_filled: 'funnel-fill',
  filter_other_marker: 'map-pin',
  filter_session_marker: 'presentation',
  forward_large: 'caret-right',
  forward_medium: 'caret-right',
  full_screen: 'corners-out',
  game: 'trophy',
  group_message: 'chats',
  hidden: 'eye-slash',
  hidden_attendee: 'user-circle-dashed',
  hide_display_medium: 'eye-slash',
  home_filled_medium: 'house-fill',
  home_medium: 'house',
  info_small: 'info-bold',
  instagram_small: 'instagram-logo-bold',
  like: 'heart',
  like_filled: 'heart-fill',
  link_small: 'link-bold',
  linkedin_small: 'linkedin-logo-fill',
  location_marker: 'map-pin-fill',
  location_pin: 'map-pin',
  location_small: 'map-pin-bold',
  lock_medium: 'lock-simple',
  logout_medium: 'sign-out',
  map: 'map-trifold',
  message: 'chat-text',
  more_filled_medium: 'dots-three-circle-fill',
  more_medium: 'dots-three-circle',
  more_recommendations: 'users-four',
  morning_large: 'sun-horizon',
  mute: 'speaker-high',
  non_smoking: 'cigarette-slash',
  offline_medium: 'wifi-slash',
  overflow_medium: 'dots-three-vertical-bold',
  pause: 'pause-fill',
  phone_small: 'phone-fill',
  photo_album_medium: 'images',
  photo_medium: 'camera',
  photos: 'images',
  play: 'play-fill',
  poll_medium: 'chart-bar',
  profile_filled_medium: 'user-circle-fill',
  profile_medium: 'user-circle',
  qrCode: 'qr-code',
  question_medium: 'question',
  reception: 'cell-signal-full',
  remove_session_medium: 'check-circle-fill',
  reply_medium: 'arrow-bend-up-left',
  schedule_filled_medium: 'calendar-dots-fill',
  schedule_medium: 'calendar-dots',
  search_medium: 'magnifying-glass',
  select_medium: 'check',
  send_message: 'paper-plane-right',
  session_marker: 'presentation-fill',
  settings_large: 'gear-six',
  share: 'share-network',
  show_display_medium: 'eye',
  smoking: 'cigarette',
  sort_medium: 'sort-ascending',
  speakers: 'microphone-stage',
  sponsor_medium: 'medal',
  spot_checkmark: 'seal-check-fill',
  spotlight: 'megaphone',
  submit_medium: 'arrow-right',
  'success-large': 'seal-check-fill',
  survey_medium: 'clipboard-text',
  surveys: 'clipboard-text',
  time_small: 'clock-bold',
  trash_medium: 'trash',
  twitter_small: 'twitter-logo-fill',
  unmute: 'speaker-x',
  upvote_medium: 'arrow-fat-up',
  video_backward: 'rewind',
  video_forward: 'fast-forward',
  video_play: 'monitor-play',
  videos: 'play-circle',
  voted_medium: 'arrow-fat-up-fill',
  wheelchair: 'wheelchair',
};

// The icons in illustrations, placeholders and stickers. They use Phosphor's duotone variant, unless their name ends
// in `-fill`.
const DRAWINGS = [
  'arrow-fat-up',
  'binoculars',
  'bird',
  'browser',
  'bug-beetle',
  'calendar-dots',
  'calendar-star',
  'chart-bar',
  'chat-centered-dots',
  'chat-centered-text',
  'chats',
  'check-circle',
  'clipboard-text',
  'clock',
  'confetti',
  'files',
  'game-controller',
  'gear-six',
  'graduation-cap',
  'hand-pointing',
  'handshake',
  'identification-badge',
  'lock-key',
  'magnifying-glass',
  'map-pin',
  'map-trifold',
  'megaphone',
  'microphone-stage',
  'question',
  'seal',
  'seal-check',
  'smiley',
  'storefront',
  'thumbs-up',
  'ticket',
  'trophy',
  'user-fill',
  'users-three',
  'warning',
];

const family = JSON.parse(
  readFileSync(new URL('../node_modules/@iconify-json/ph/icons.json', import.meta.url), 'utf8'),
);

function pathsOf(name) {
  const icon = family.icons[name];
  if (!icon) throw new Error(`Phosphor has no drawing "${name}".`);
  const elements = icon.body.match(/<path [^>]*>/g);
  return elements.map((element) => ({
    path: element.match(/ d="([^"]+)"/)[1],
    isSoft: element.includes('opacity='),
  }));
}

// A path may begin with a relative move. When paths are joined, the move must still start from the canvas's corner.
const joined = (paths) => paths.map(({ path }) => path.replace(/^m/, 'M0 0m')).join('');

function twoToned(name) {
  const paths = pathsOf(name.endsWith('-fill') ? name : `${name}-duotone`);
  return {
    inside: joined(paths.filter(({ isSoft }) => isSoft)),
    lines: joined(paths.filter(({ isSoft }) => !isSoft)),
  };
}

function write(file, constant, comment, record) {
  const path = `src/components/${file}.generated.ts`;
  const text = `// Written by scripts/icons.mjs. The drawings are Phosphor's (MIT license).
/** ${comment} */
export const ${constant} = ${JSON.stringify(record)};
`;
  writeFileSync(new URL(`../${path}`, import.meta.url), text);
  run('npx', ['biome', 'format', '--write', path]);
}

write(
  'icons/iconPaths',
  'iconPaths',
  'Outlines on a field of 256 by 256.',
  Object.fromEntries(Object.entries(ICONS).map(([name, drawing]) => [name, joined(pathsOf(drawing))])),
);
write(
  'images/drawings',
  'drawings',
  'Outlines on a field of 256 by 256: the soft inside, and the lines over it.',
  Object.fromEntries(DRAWINGS.map((name) => [name, twoToned(name)])),
);
