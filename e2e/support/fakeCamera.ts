import { mkdirSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { toQR } from 'toqr';

const SIDE_PX = 480;
const MODULE_PX = 12;

/** Returns Chromium's switches for a fake camera that shows a QR code. */
export function getFakeCameraSwitches(text: string): string[] {
  const modules = toQR(text);
  const count = Math.sqrt(modules.length);
  const toModule = (pixel: number) => Math.floor((pixel - (SIDE_PX - count * MODULE_PX) / 2) / MODULE_PX);
  const brightness = Uint8Array.from({ length: SIDE_PX * SIDE_PX }, (_, index) => {
    const [x, y] = [toModule(index % SIDE_PX), toModule(Math.floor(index / SIDE_PX))];
    return x >= 0 && x < count && modules[y * count + x] ? 16 : 235;
  });
  const noColor = Buffer.alloc((SIDE_PX * SIDE_PX) / 2, 128);
  // An uncompressed video with a single frame, which Chromium plays in a loop.
  const header = Buffer.from(`YUV4MPEG2 W${SIDE_PX} H${SIDE_PX} F10:1 Ip A1:1 C420jpeg\nFRAME\n`);

  const folder = resolve('test-results');
  const videoFile = join(folder, 'camera.y4m');
  mkdirSync(folder, { recursive: true });
  writeFileSync(videoFile, Buffer.concat([header, brightness, noColor]));
  return ['--use-fake-device-for-media-stream', `--use-file-for-fake-video-capture=${videoFile}`];
}
