import { fetchAndRetryIfServerBusy, type RetryOptions } from '@/services/http';

interface FetchErrorDetails {
  message?: string;
  request?: Request;
  /** Missing when the service could not be reached. */
  response?: Response;
  cause?: unknown;
}

/** A request that failed. Its status tells callers what the service has against it. */
export class FetchError extends Error {
  override readonly name = 'FetchError';
  readonly request?: Request;
  readonly response?: Response;
  readonly statusCode?: number;
  readonly url?: string;

  constructor({ message, request, response, cause }: FetchErrorDetails = {}) {
    super(message ?? describe(request, response), { cause });
    this.request = request;
    this.response = response;
    this.statusCode = response?.status;
    this.url = response?.url;
  }
}

function describe(request?: Request, response?: Response): string {
  if (response) return `ServerError from ${response.url}. Status - ${response.status ?? ''}`;
  return request ? `Error sending request to ${request.url}` : 'Unknown fetch error';
}

/** Answers what the service says when it is content; everything else is a `FetchError`. */
export async function fetchRequest(request: Request, retryOptions: RetryOptions = {}): Promise<Response> {
  let response: Response;
  try {
    response = await fetchAndRetryIfServerBusy(request, { maxDelay: 400, ...retryOptions });
  } catch (cause) {
    throw new FetchError({ request, cause });
  }
  if (!response.ok) throw new FetchError({ request, response });
  return response;
}
