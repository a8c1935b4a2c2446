import type { AccessToken } from '@/account/accessTokens';
import { containsMask, maskSecrets } from '../common/secrets';

/** What the editor's three fields hold. */
export interface TokenDraft {
  token: string;
  ttl: string;
  json: string;
}

/** The leading digits, or nothing. */
export const toSeconds = (text: string): string => text.match(/^\s*(-?\d+)/)?.[1] ?? '';

/** Throws if the text is no JSON. */
export function parseTokenDraft(json: string): TokenDraft {
  const record: Partial<AccessToken> | null = JSON.parse(json);
  return { json, token: String(record?.bearerToken ?? ''), ttl: toSeconds(String(record?.bearerTokenTTL)) };
}

export const createTokenDraft = (stored: AccessToken): TokenDraft =>
  parseTokenDraft(JSON.stringify(maskSecrets(stored)));

/** A field that still holds its mask keeps what is stored. */
export function applyDraft(stored: AccessToken, { token, ttl, json }: TokenDraft): AccessToken {
  const edited: AccessToken = { ...JSON.parse(json), accessToken: token, bearerToken: token };
  const masked = Object.entries(edited).flatMap(([field, value]) =>
    containsMask(JSON.stringify(value)) ? field : [],
  );
  const kept = Object.fromEntries(Object.entries(stored).filter(([field]) => masked.includes(field)));
  return { ...edited, ...kept, bearerTokenTTL: ttl ? Number(ttl) : edited.bearerTokenTTL };
}
