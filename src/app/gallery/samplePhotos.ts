/**
 * Draws sample pictures as SVG text and turns them into data URLs, with a hue that sets their main
 * colors. The encoding is needed because a raw # in a color such as #C58A63 would start the URL's
 * fragment and cut off the drawing.
 */
const toDataUrl = (drawing: string): string => `data:image/svg+xml,${encodeURIComponent(drawing)}`;

/** Returns a sample portrait as a data URL, which loads without a server. Each hue gives another picture. */
export const samplePortrait = (hue: number): string =>
  toDataUrl(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100">
    <rect width="100" height="100" fill="hsl(${hue} 45% 78%)"/>
    <path d="M14 100c2-26 18-34 36-34s34 8 36 34z" fill="hsl(${hue} 40% 32%)"/>
    <path d="M42 56h16v14q-8 8-16 0z" fill="#C58A63"/>
    <ellipse cx="50" cy="42" rx="17" ry="21" fill="#D9A07A"/>
    <path d="M32 42c-3-22 8-28 18-28s22 6 18 28c-3-9-8-13-18-13s-15 4-18 13z" fill="#3A2A24"/>
  </svg>`);

/**
 * Returns a landscape with hills. The circle's hue is 150 degrees further, so 200 gives 350. CSS
 * wraps larger angles, so 300 gives 450, which is the same as 90.
 */
export const sampleScenery = (hue: number): string =>
  toDataUrl(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 320 180">
    <rect width="320" height="180" fill="hsl(${hue} 60% 82%)"/>
    <circle cx="238" cy="58" r="26" fill="hsl(${hue + 150} 80% 76%)"/>
    <path d="M0 124q70-64 150-18t170-24v98H0z" fill="hsl(${hue} 42% 52%)"/>
    <path d="M0 150q90-38 180-8t140-14v52H0z" fill="hsl(${hue} 46% 34%)"/>
  </svg>`);
