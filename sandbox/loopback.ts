import type { IncomingHttpHeaders } from 'node:http';

/** What this machine is called by itself, by a simulator, through `adb reverse`, and (10.0.2.2) by an emulator. */
const OWN_HOST = /^(localhost|127\.0\.0\.1|\[::1\]|10\.0\.2\.2)(:\d+)?$/i;

/**
 * Listening on loopback doesn't keep websites out: the developer's browser sends their requests here, under the
 * site's `Origin`, or under its `Host` once that name points to 127.0.0.1. Phones send no origin, or for a socket
 * the address that they call.
 */
export function isLoopbackRequest({ host = '', origin }: IncomingHttpHeaders): boolean {
  return OWN_HOST.test(host) && (origin === undefined || OWN_HOST.test(origin.replace(/^https?:\/\//, '')));
}
