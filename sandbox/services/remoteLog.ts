import { json, type Service } from '../service';

const MAX_ENTRIES = 200;

/** Stores the latest entries that the app sends to the log service. */
export function createLogService(): Service {
  const entries: string[] = [];
  return {
    name: 'log',
    routes: {
      'POST /tarnel/v1/log': ({ body }) => {
        entries.unshift(body.toString('utf8'));
        entries.length = Math.min(entries.length, MAX_ENTRIES);
        return json({});
      },
    },
    reports: { entries: () => entries },
  };
}
