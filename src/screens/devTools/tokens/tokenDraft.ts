import type { AccessToken } from '@/account/accessTokens';
import { containsMask, maskSecrets } from '../common/secrets';

/** The texts in the editor's three inputs. */
export interface TokenDraft {
  token: string;
  ttl: string;
  json: string;
}

/** Returns the digits at the start of the text, or an empty string. */
export const toSeconds = (text: string): string => text.match(/^\s*(-?\d+)/)?.[1] ?? '';

/** Returns the texts for the editor. Throws if `json` is invalid. */
export function parseTokenDraft(json: string): TokenDraft {
  const record: Partial<AccessToken> | null = JSON.parse(json);
  return { json, token: String(record?.bearerToken ?? ''), ttl: toSeconds(String(record?.bearerTokenTTL)) };
}

export const createTokenDraft = (stored: AccessToken): TokenDraft =>
  parseTokenDraft(JSON.stringify(maskSecrets(stored)));

/** Returns the edited token. Fields that still contain a mask keep their stored value. */
export function applyDraft(stored: AccessToken, { token, ttl, json }: TokenDraft): AccessToken {
  const edited: AccessToken = { ...JSON.parse(json), accessToken: token, bearerToken: token };
  const masked = Object.entries(edited).flatMap(([field, value]) =>
    containsMask(JSON.stringify(value)) ? field : [],
  );
  const kept = Object.fromEntries(Object.entries(stored).filter(([field]) => masked.includes(field)));
  return { ...edited, ...kept, bearerTokenTTL: ttl ? Number(ttl) : edited.bearerTokenTTL };
}
