import { OauthError, AuthenticatedSSORedirectURL as REDIRECT } from '@/account/oauth';
import { parseSignOnResult } from './loginUrls';

const refusal = (requestId?: string) => expect.objectContaining({ name: 'OauthError', requestId });

test.each([
  ['a code', `${REDIRECT}?code=abc&state=ours`, { code: 'abc' }],
  ['a code without a state', `${REDIRECT}?code=abc#end`, { code: 'abc' }],
  ['a code with encoded marks', `${REDIRECT}?code=a%26code%3Db%23&state=ours`, { code: 'a&code=b#' }],
  ['an encoded query', `${REDIRECT}${encodeURIComponent('?code=abc&state=ours')}`, { code: 'abc' }],
  ['a stray percent sign', `${REDIRECT}?code=100%`, { code: '100%' }],
  ['the code of another login', `${REDIRECT}?code=abc&state=theirs`, refusal()],
  ['a request ID', `${REDIRECT}?requestId=r1`, refusal('r1')],
  ['neither a code nor a request ID', `${REDIRECT}?step=2`, undefined],
  ['the redirect only as a parameter', `https://idp.example/?next=${REDIRECT}&code=abc`, undefined],
  ['a longer path', `${REDIRECT}ed?code=abc`, undefined],
])('parses a sign-on URL with %s', (_case, url, expected) => {
  const result = parseSignOnResult(url, 'ours');
  expect(result instanceof OauthError ? { ...result } : result).toEqual(expected);
});
