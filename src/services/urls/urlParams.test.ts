import { getUrlParams } from './urlParams';

test('reads what stands behind the question mark, and leaves it encoded', () => {
  expect(getUrlParams('https://a.example/b?a=1&b=%20&a=2&c=#d=3')).toEqual({ a: '2', b: '%20', c: '' });
});
