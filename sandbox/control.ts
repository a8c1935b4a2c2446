import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Fault, Faults } from './faults';
import { HttpError, json, readJson, type Service, type ServiceResponse } from './service';
import type { World } from './world';

/** The name of the control interface among the services. Faults don't affect it. */
export const CONTROL = 'control';

/**
 * Lets tests and developers trigger events in the sandbox:
 * - `GET /` returns a page for all of the following
 * - `GET /control` returns the events, their attendees, the services with their actions and reports, and the faults
 * - `POST /control/<service>/<action>` runs an action, `GET /control/<service>/<report>` returns a report
 * - `PUT /control/faults/<service or "all">` sets a fault, `DELETE /control/faults` removes all faults
 */
export function createControl({ events, logins }: World, services: Service[], faults: Faults): Service {
  const find = (name?: string) => services.find((service) => service.name === name);

  return {
    name: CONTROL,
    routes: {
      'GET /': () => readPage('index.html', 'text/html'),
      'GET /page/page.css': () => readPage('page.css', 'text/css'),
      'GET /page/page.js': () => readPage('page.js', 'text/javascript'),

      'GET /control': () =>
        json({
          events: events.map(({ id, environment, summary, access, attendees }) => ({
            id,
            environment,
            ...summary,
            ...access,
            attendees: attendees.map(({ documents, ...attendee }) => attendee),
          })),
          plannerToken: logins.plannerToken,
          services: services.map(({ name, actions = {}, reports = {} }) => ({
            name,
            actions,
            reports: Object.keys(reports),
          })),
          faults: faults.list(),
        }),

      'PUT /control/faults/:service': (request) => {
        const { service = '' } = request.params;
        faults.set(service, readJson<Fault>(request));
        return json(faults.list());
      },
      'DELETE /control/faults': () => {
        faults.restoreAll();
        return json({});
      },

      'GET /control/:service/:report': ({ params }) => {
        const report = find(params.service)?.reports?.[params.report ?? ''];
        if (!report) throw new HttpError(404);
        return json(report());
      },
      'POST /control/:service/:action': async (request) => {
        const action = find(request.params.service)?.actions?.[request.params.action ?? ''];
        if (!action) throw new HttpError(404);
        return json((await action.run(readJson<Record<string, unknown>>(request))) ?? {});
      },
    },
  };
}

function readPage(file: string, type: string): ServiceResponse {
  return {
    status: 200,
    headers: { 'Content-Type': `${type}; charset=utf-8` },
    body: readFileSync(join(__dirname, 'page', file)),
  };
}
