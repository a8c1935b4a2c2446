import type { IncomingHttpHeaders } from 'node:http';

/**
 * The host names of this machine: for itself, for simulators, for phones with `adb reverse`, and for Android
 * emulators (10.0.2.2).
 */
const OWN_HOST = /^(localhost|127\.0\.0\.1|\[::1\]|10\.0\.2\.2)(:\d+)?$/i;

/**
 * Whether a request comes from this machine, but not from a website. Websites can reach a loopback port through the
 * developer's browser: their requests have the website's `Origin` or, if its host name resolves to 127.0.0.1, that
 * name as `Host`. Phones send no `Origin`, or for WebSockets the sandbox's own.
 */
export function isLoopbackRequest({ host = '', origin }: IncomingHttpHeaders): boolean {
  return OWN_HOST.test(host) && (origin === undefined || OWN_HOST.test(origin.replace(/^https?:\/\//, '')));
}
