import { getEmbedUrl, getYouTubePlayerUrl } from './videoUrls';

test.each([
  ['https://www.youtube.com/watch?list=1&v=abc&t=4', 'https://www.youtube.com/embed/abc?autoplay=1'],
  ['https://youtu.be/abc?si=1', 'https://www.youtube.com/embed/abc?autoplay=1'],
  ['https://home.wistia.com/medias/xyz', 'https://fast.wistia.net/embed/iframe/xyz?autoPlay=true'],
  ['https://vimeo.com/123', 'https://player.vimeo.com/video/123?autoplay=1'],
  ['https://vimeo.com/channels/staffpicks/456', 'https://player.vimeo.com/video/456?autoplay=1'],
  ['https://vimeo.com/123/9f8e', 'https://player.vimeo.com/video/123?h=9f8e&autoplay=1'],
  ['https://player.vimeo.com/video/123?h=9f8e', 'https://player.vimeo.com/video/123?h=9f8e&autoplay=1'],
  ['https://vimeo.com/123/', 'https://player.vimeo.com/video/123?autoplay=1'],
  ['https://vimeo.com/event/5', 'https://vimeo.com/event/5/embed?autoplay=1'],
  ['https://vimeo.com/event/5/9f8e', 'https://vimeo.com/event/5/embed/9f8e?autoplay=1'],
  ['https://vimeo.com/event/5/embed/9f8e', 'https://vimeo.com/event/5/embed/9f8e?autoplay=1'],
  ['https://www.youtube.com/live/abc?si=1', 'https://www.youtube.com/embed/abc?autoplay=1'],
  ['https://player.vimeo.com/video/789', 'https://player.vimeo.com/video/789?autoplay=1'],
])('the player for %s is %s', (page, player) => expect(getEmbedUrl(page)).toBe(player));

test.each([
  'https://www.youtube.com/@channel',
  'https://home.wistia.com/embed/iframe/xyz',
  'https://films.example/vimeo.com/1?v=2',
])('%s is not replaced by the URL of a player', (page) => expect(getEmbedUrl(page)).toBe(page));

test('the id of a YouTube video may begin with a slash', () => {
  expect(getYouTubePlayerUrl('/abc', 'playsinline=1')).toBe(
    'https://www.youtube.com/embed/abc?playsinline=1',
  );
});
