import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { HttpError, type Service, type ServiceResponse } from '../service';
import type { World } from '../world';

// The video in `../stream/` shows a counter. It was split with `ffmpeg -f hls -hls_time 2 -hls_segment_type fmp4`.
const SEGMENTS = 15;
const SEGMENT_SECONDS = 2;
const LIVE_WINDOW = 10;

/** Returns the playlist's lines for the given segments. The video is repeated in a loop. */
function listSegments(first: number, count: number): string[] {
  return Array.from({ length: count }, (_, index) => first + index).flatMap((number) => [
    ...(number > 0 && number % SEGMENTS === 0 ? ['#EXT-X-DISCONTINUITY'] : []),
    `#EXTINF:${SEGMENT_SECONDS.toFixed(1)},`,
    `/streams/segments/${number}.m4s`,
  ]);
}

const playlist = (...lines: string[]): ServiceResponse => ({
  status: 200,
  headers: { 'Content-Type': 'application/vnd.apple.mpegurl', 'Cache-Control': 'no-store' },
  body: ['#EXTM3U', '#EXT-X-VERSION:7', `#EXT-X-TARGETDURATION:${SEGMENT_SECONDS}`, ...lines, ''].join('\n'),
});

const HEADER = '#EXT-X-MAP:URI="/streams/init.mp4"';

const film = (file: string): ServiceResponse => ({
  status: 200,
  headers: { 'Content-Type': 'video/mp4' },
  body: readFileSync(join(__dirname, '..', 'stream', file)),
});

/** Simulates the video service, with HLS. Live streams require a playback token for the session, recordings don't. */
export function createStreamService({ playbackTokens }: World): Service {
  const startedAt = Date.now();
  return {
    name: 'streams',
    routes: {
      'GET /streams/live/:sessionId/index.m3u8': ({ params, query }) => {
        if (playbackTokens.get(query.get('token') ?? '') !== params.sessionId) {
          throw new HttpError(403, { message: 'The token is not for this stream.' });
        }
        const first = Math.floor((Date.now() - startedAt) / 1000 / SEGMENT_SECONDS);
        return playlist(
          `#EXT-X-MEDIA-SEQUENCE:${first}`,
          `#EXT-X-DISCONTINUITY-SEQUENCE:${Math.floor(Math.max(first - 1, 0) / SEGMENTS)}`,
          HEADER,
          ...listSegments(first, LIVE_WINDOW),
        );
      },
      'GET /streams/recording.m3u8': () =>
        playlist('#EXT-X-PLAYLIST-TYPE:VOD', HEADER, ...listSegments(0, SEGMENTS), '#EXT-X-ENDLIST'),
      'GET /streams/init.mp4': () => film('init.mp4'),
      'GET /streams/segments/:file': ({ params }) => {
        const [, number] = params.file?.match(/^(\d{1,9})\.m4s$/) ?? [];
        if (!number) throw new HttpError(404, { message: 'There is no such segment.' });
        return film(`${Number(number) % SEGMENTS}.m4s`);
      },
    },
  };
}
