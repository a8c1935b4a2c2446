import { Refusal, readJson, type Service } from '../service';

/** Keeps the facts that the app reports about its use. */
export function createAnalytics(): Service {
  const facts: unknown[] = [];
  return {
    name: 'analytics',
    routes: {
      'POST /factor/dai/v1/batch_facts': (request) => {
        const batch = readJson(request);
        if (!Array.isArray(batch)) throw new Refusal(400, { message: 'Facts come as a list.' });
        facts.push(...batch);
        return { status: 204 };
      },
    },
    reports: { facts: () => facts },
  };
}
