/*
 * Finds the handler for a request's method and path. Keys such as `GET /a/:id` become regular
 * expressions once, when the router is created. Each request tries them in order, so the first
 * route that fits both path and method wins.
 */
import { type Handler, HttpError, type Service } from './service';

export interface Match {
  service: string;
  handler: Handler;
  params: Record<string, string>;
}

interface Route {
  service: string;
  method: string;
  pattern: RegExp;
  handler: Handler;
}

/**
 * Returns a function that finds the handler for a request, or throws an `HttpError`. Its paths don't include the
 * deployment.
 */
export function createRouter(services: Service[]) {
  const routes = services.flatMap(({ name, routes = {} }) =>
    Object.entries(routes).map(([route, handler]): Route => {
      const [method = '', path = ''] = route.split(' ');
      return { service: name, method, pattern: toPattern(path), handler };
    }),
  );

  return (method: string, path: string): Match => {
    let isPathKnown = false;
    for (const route of routes) {
      const found = route.pattern.exec(path);
      if (!found) continue;
      if (route.method === method) return { ...route, params: decodeParams(found.groups) };
      // Keeps searching, since a later route may have the same path with the right method.
      isPathKnown = true;
    }
    if (isPathKnown) throw new HttpError(405, { message: `Not with ${method}` });
    throw new HttpError(404, { message: `There is nothing at ${path}` });
  };
}

function toPattern(path: string): RegExp {
  // Dots are escaped first, because the last step inserts a `.*` that must keep its meaning.
  // `/a/:id.png` becomes `/a/(?<id>[^/]+)\.png`.
  const pattern = path
    .replace(/[.]/g, '\\.')
    .replace(/:(\w+)/g, '(?<$1>[^/]+)')
    .replace(/\*$/, '(?<rest>.*)');
  return new RegExp(`^${pattern}/?$`);
}

/**
 * Decodes after matching, so an encoded slash stays within its parameter. A lone `%` makes
 * `decodeURIComponent` throw, hence the 400.
 */
function decodeParams(groups: Record<string, string> = {}): Record<string, string> {
  try {
    return Object.fromEntries(
      Object.entries(groups).map(([name, value]) => [name, decodeURIComponent(value)]),
    );
  } catch {
    throw new HttpError(400, { message: 'The path is not encoded as it should be.' });
  }
}
