/*
 * Composes an SVG portrait from a name, which serves only as the seed and does not appear in the
 * picture. One random sequence decides everything in turn: palette, colour roles, skin, hair,
 * haircut, glasses, and then the numbers inside the SVG text. The parts are layered from the
 * backdrop to the glasses, and share one 512 by 512 coordinate system, so the paths fit together
 * without any transforms.
 */
import { createSeededRandom, pickPalette } from './seededRandom';

/**
 * The lists are tuples through "as const" because pick accepts only lists that are known to have a
 * first item.
 */
const skins = ['#F3CDB2', '#E8B48F', '#CF9166', '#A96B45', '#7C4A30', '#55321F'] as const;
const hairs = ['#1F1A1D', '#3A2A24', '#6B4128', '#A8683A', '#D9AE6B', '#9A9AA2'] as const;

/** SVG paths of the hair behind and in front of the face. */
interface Haircut {
  back: string;
  front: string;
}

/**
 * Both paths of a haircut are drawn for the same head, an ellipse around 258, 240, so they belong
 * together and have to be changed together.
 */
const haircuts: readonly [Haircut, ...Haircut[]] = [
  {
    back: '',
    front:
      'M168 232c-8-96 36-140 92-140s94 40 86 136c-10-34-26-54-50-66-40 22-86 20-112 14-8 16-14 34-16 56z',
  },
  {
    back: 'M158 250c-10-110 36-162 100-162s108 52 98 162l10 130c-60 26-156 26-216 0z',
    front: 'M172 236c-4-80 30-130 86-130s90 48 84 130c-12-44-40-68-76-80-22 34-58 58-94 80z',
  },
  {
    back: 'M216 84a42 42 0 1 1 84 0 42 42 0 1 1-84 0z',
    front: 'M168 226c-4-84 34-130 90-130s94 46 90 130c-16-40-48-62-90-62s-74 22-90 62z',
  },
  {
    back: 'M150 210a50 50 0 0 1 30-76 56 56 0 0 1 78-44 56 56 0 0 1 78 44 50 50 0 0 1 30 76 46 46 0 0 1-18 68H168a46 46 0 0 1-18-68z',
    front: 'M174 214c2-62 36-96 84-96s82 34 84 96c-20-24-32-44-44-48-22 12-60 12-80 0-14 6-26 24-44 48z',
  },
  {
    back: 'M156 246c-8-104 38-156 102-156s110 52 102 156l-4 62c-24 14-40 12-52 0H212c-12 12-28 14-52 0z',
    front: 'M170 240c-2-82 32-132 88-132s90 50 88 132c-8-40-18-58-30-70H200c-12 12-22 30-30 70z',
  },
];

/**
 * The collars are painted over the clothes but under the neck, which hides part of their upper
 * edge.
 */
const collars = [
  'M204 384c20 40 92 40 112 0l-12 78-44 22-44-22z',
  'M210 380l50 78 50-78 18 10-50 122h-36l-50-122z',
  'M192 392c32 34 104 34 136 0l10 24c-44 36-112 36-156 0z',
] as const;

/**
 * Each random call advances the same sequence. Adding, removing or moving one changes all features
 * chosen after it, for every name.
 */
export function drawPortrait(name: string): string {
  const random = createSeededRandom(name);
  const { light, warm, main, deep } = pickPalette(random);
  // Each row uses three different palette colours, so the clothes stand out from the backdrop and
  // the collar from the clothes.
  const [backdrop, clothes, collar] = random.pick([
    [light, main, deep],
    [warm, deep, light],
    [main, light, warm],
    [light, warm, main],
  ]);
  const skin = random.pick(skins);
  const hair = random.pick(hairs);
  const haircut = random.pick(haircuts);
  // One entry in four is true, so a random value of 0.75 or more gives glasses.
  const glasses = random.pick([false, false, false, true])
    ? `<g fill="none" stroke="${deep}" stroke-width="6"><circle cx="224" cy="238" r="25"/><circle cx="292" cy="238" r="25"/><path d="M249 236q9-7 18 0"/></g>`
    : '';
  // SVG paints in document order: the back hair has to come before the face and the front hair
  // after it. The random calls in this template run from top to bottom and are part of the
  // sequence too.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 512 512">
    <rect width="512" height="512" fill="${backdrop}"/>
    <circle cx="${random.between(120, 400)}" cy="${random.between(110, 220)}" r="${random.between(150, 210)}" fill="#fff" opacity=".28"/>
    <path d="${haircut.back}" fill="${hair}"/>
    <path d="M62 512c4-86 62-120 142-134h108c80 14 138 48 142 134z" fill="${clothes}"/>
    <path d="${random.pick(collars)}" fill="${collar}"/>
    <path d="M220 310h76v76c-12 34-64 34-76 0z" fill="${skin}"/>
    <path d="M220 330c20 26 56 26 76 0v24c-20 18-56 18-76 0z" fill="#000" opacity=".12"/>
    <ellipse cx="258" cy="240" rx="82" ry="100" fill="${skin}"/>
    <circle cx="176" cy="250" r="16" fill="${skin}"/><circle cx="340" cy="250" r="16" fill="${skin}"/>
    <path d="${haircut.front}" fill="${hair}"/>
    <circle cx="225" cy="240" r="7" fill="#2B2024"/><circle cx="291" cy="240" r="7" fill="#2B2024"/>
    <path d="M256 250q-10 24 4 26" fill="none" stroke="#000" stroke-opacity=".2" stroke-width="5" stroke-linecap="round"/>
    <path d="M230 296q28 ${random.between(18, 30)} 56 0" fill="none" stroke="#7A2E2E" stroke-opacity=".75" stroke-width="7" stroke-linecap="round"/>
    ${glasses}
  </svg>`;
}
