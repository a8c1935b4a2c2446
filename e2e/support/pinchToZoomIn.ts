/*
 * Spreads two touch points sideways around the given point through Chromium's DevTools protocol,
 * from 60 to 260 pixels apart.
 */
import type { App } from './app';

export async function pinchToZoomIn(app: App, { x, y }: { x: number; y: number }) {
  const screen = await app.phone.newCDPSession(app.page);
  // With x = 200, `apart(30)` gives 170 and 230. The ids 0 and 1 tie each move to its finger.
  const apart = (by: number) => [-1, 1].map((side, id) => ({ id, x: x + side * by, y }));
  await screen.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: apart(30) });
  for (let by = 40; by <= 130; by += 10) {
    await screen.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: apart(by) });
  }
  await screen.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}
