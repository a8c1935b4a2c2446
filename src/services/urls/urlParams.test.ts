import { getUrlParams } from './urlParams';

test('query parameters are returned as they are in the URL, without decoding', () => {
  expect(getUrlParams('https://a.example/b?a=1&b=%20&a=2&c=#d=3')).toEqual({ a: '2', b: '%20', c: '' });
});
