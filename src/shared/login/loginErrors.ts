import { FetchError } from '@/graphql/resolverFramework/fetchRequest';
import { toError } from '@/services/errors';
import { Logger } from '@/services/logging/logger';

const END_LOGIN_SESSION_ERRORS = {
  ACCOUNT_LOCKED: 'end_login_session_error_account_locked',
  INCORRECT_CODE: 'end_login_session_error_incorrect_code',
  ATTEMPT_EXPIRED: 'end_login_session_error_attempt_expired',
  UNKNOWN_ERROR: 'end_login_session_error_unknown_error',
} as const;

const LOGIN_HTTP_ERROR_CODES = { ACCOUNT_LOCKED: 423, INVALID_CODE: 401, ATTEMPT_EXPIRED: 404 };

type LoginProblem = keyof typeof END_LOGIN_SESSION_ERRORS;

export class LoginError extends Error {
  override readonly name = 'LoginError';

  constructor(readonly problem: LoginProblem) {
    super(END_LOGIN_SESSION_ERRORS[problem]);
  }
}

const logger = new Logger('useEndLoginSession');

/** Returns the problem that the login screens explain for this failure. */
export function classifyLoginError(failure: unknown): LoginProblem {
  if (failure instanceof LoginError) return failure.problem;
  const status = failure instanceof FetchError ? failure.statusCode : undefined;
  if (status === LOGIN_HTTP_ERROR_CODES.ACCOUNT_LOCKED) return 'ACCOUNT_LOCKED';
  if (status === LOGIN_HTTP_ERROR_CODES.ATTEMPT_EXPIRED) return 'ATTEMPT_EXPIRED';
  return status === LOGIN_HTTP_ERROR_CODES.INVALID_CODE ? 'INCORRECT_CODE' : 'UNKNOWN_ERROR';
}

/** Logs only the message, since the failure contains the request with its token. */
export function logLoginError(failure: unknown): void {
  logger.error(`Login error: ${toError(failure).message}`);
}

export function throwUnknownLoginError(failure: unknown): never {
  logLoginError(failure);
  throw new LoginError('UNKNOWN_ERROR');
}
