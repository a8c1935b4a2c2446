import { json, type Service } from '../service';

/** Tells the app whether its version may still be used. */
export function createAppVersionService(): Service {
  let verdict: Record<string, unknown> = { status: 'AVAILABLE' };
  return {
    name: 'app-versions',
    routes: {
      'GET /tarnel/v1/apps/:bundleId/versions/verify': () => json(verdict),
    },
    actions: {
      decide: {
        label: 'Ask for an update of the app',
        fields: { status: 'AVAILABLE, SUGGEST_UPDATE or REQUIRE_UPDATE', storeUrl: "the store's page" },
        run: ({ status, storeUrl }) => {
          verdict = { status, storeUrl };
        },
      },
    },
  };
}
