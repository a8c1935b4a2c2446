import { SANDBOX_URL } from './addresses';

async function send(method: string, path: string, body?: object): Promise<unknown> {
  const response = await fetch(`${SANDBOX_URL}/control/${path}`, {
    method,
    headers: { 'Content-Type': 'application/json' },
    body: body && JSON.stringify(body),
  });
  if (!response.ok) throw new Error(`${method} ${path}: ${response.status} ${await response.text()}`);
  return response.json();
}

/** What tests make happen at the platform while the app runs. */
export const sandbox = {
  changeSession: (eventId: string, id: string, changes: object) =>
    send('POST', 'gateway/change-document', { eventId, type: 'Session', id, changes }),
  delay: (service: string, delay: number) => send('PUT', `faults/${service}`, { delay }),
  cut: (service: string) => send('PUT', `faults/${service}`, { cut: true }),
  fail: (service: string, status: number) => send('PUT', `faults/${service}`, { status }),
  restoreAll: () => send('DELETE', 'faults'),
};
