interface Locale {
  localeId: number;
  cultureCode: string;
  languageName: string;
  languageCountry: string;
}

/** What tests make happen on the platform while the app runs. */
export function createSandboxClient(getUrl: () => string | undefined) {
  async function send(method: string, path: string, body?: object): Promise<unknown> {
    const response = await fetch(`${getUrl()}/control/${path}`, {
      method,
      headers: { 'Content-Type': 'application/json' },
      body: body && JSON.stringify(body),
    });
    if (!response.ok) throw new Error(`${method} ${path}: ${response.status} ${await response.text()}`);
    return response.json();
  }

  return {
    announce: (
      eventId: string,
      fields: { title: string; body?: string; attendeeId?: string; link?: string },
    ) => send('POST', 'announcements/announce', { eventId, ...fields }),
    withdrawAllAnnouncements: () => send('POST', 'announcements/withdraw', {}),
    /** Of all devices together. */
    readPushChannels: async () =>
      Object.values((await send('GET', 'announcements/devices')) as Record<string, string[]>).flat(),
    changeSession: (eventId: string, id: string, changes: object) =>
      send('POST', 'gateway/change-document', { eventId, type: 'Session', id, changes }),
    changeCheckIn: (eventId: string, sessionId: string, changes: object) =>
      send('POST', 'gateway/change-document', {
        eventId,
        type: 'SessionCheckInConfig',
        id: sessionId,
        changes,
      }),
    changeEvent: (eventId: string, changes: object) =>
      send('POST', 'gateway/change-document', { eventId, type: 'Event', id: eventId, changes }),
    changeAppConfig: (eventId: string, changes: object) =>
      send('POST', 'gateway/change-document', { eventId, type: 'EventAppConfig', id: eventId, changes }),
    addLanguage: (eventId: string, locale: Locale) =>
      send('POST', 'gateway/change-document', {
        eventId,
        type: 'EventLocale',
        id: `${eventId}/${locale.localeId}`,
        changes: { eventId, isDefault: false, ...locale },
      }),
    /** The next request with the attendee's token is refused; the login goes on. */
    expireToken: (attendeeId: string) => send('POST', 'login/expire-token', { attendeeId }),
    endLogin: (attendeeId: string) => send('POST', 'login/end-login', { attendeeId }),
    /** Makes the phones of an event ask for a new session, with the token that they have. */
    endSyncSessions: (eventId: string) => send('POST', 'sync-sessions/end', { eventId }),
    /** The link's address within the app. */
    mailMagicLink: async (eventId: string, attendeeId: string): Promise<string> => {
      const { link } = (await send('POST', 'login/magic-link', { eventId, attendeeId })) as { link: string };
      return link.replace(new URL(link).origin, '');
    },
    /** The code that was mailed last to the address. */
    readLoginCode: async (email: string): Promise<string> => {
      const mails = (await send('GET', 'login/mails')) as { to: string; code?: string }[];
      return mails.find(({ to, code }) => to === email && code)?.code ?? '';
    },
    setStreamStatus: (sessionId: string, streamStatus: string) =>
      send('POST', 'graphql/stream', { sessionId, streamStatus }),
    /** The check-ins, check-outs and heartbeats of those who watch, in their order. */
    readEncounters: async (): Promise<string[]> =>
      ((await send('GET', 'graphql/encounters')) as { mode: string }[]).map(({ mode }) => mode),
    requestAppointment: (eventId: string, attendeeId: string, inviteeId: string, name: string) =>
      send('POST', 'appointments/request', { eventId, attendeeId, inviteeId, name, inMinutes: 60 * 24 * 5 }),
    askQuestion: (session: string, email: string, text: string) =>
      send('POST', 'graphql/askQuestion', { session, email, text }),

    /** Each attendee's own view of the appointments with that name. */
    readAppointments: async (name: string) =>
      ((await send('GET', 'appointments/appointments')) as { name: string }[]).filter(
        (entry) => entry.name === name,
      ),
    moderateQuestion: (session: string, question: string, status: string) =>
      send('POST', 'graphql/moderateQuestion', { session, question, status }),
    switchQA: (session: string, state: 'open' | 'closed' | 'off') =>
      send('POST', 'graphql/switchQA', { session, state }),
    appointModerator: (session: string, email: string) =>
      send('POST', 'graphql/appointModerator', { session, email }),
    simulateAudience: (session: string, crowd: { questions: number; votes: number }) =>
      send('POST', 'graphql/simulateAudience', { session, ...crowd }),
    awardPoints: (email: string, goal: string, times: number) =>
      send('POST', 'gamification/award', { email, goal, times }),

    /** What one attendee does in the conversation with another, or with several. */
    chat: (action: 'write' | 'type' | 'read' | 'react', fields: object) =>
      send('POST', `chat/${action}`, fields),
    discuss: (action: 'write' | 'reply' | 'schedule', fields: object) =>
      send('POST', `discussions/${action}`, fields),
    expireChatTokens: (attendeeId: string) => send('POST', 'chat/expire-tokens', { attendeeId }),

    delay: (service: string, delay: number) => send('PUT', `faults/${service}`, { delay }),
    cut: (service: string) => send('PUT', `faults/${service}`, { cut: true }),
    dropResponses: (service: string) => send('PUT', `faults/${service}`, { dropsResponses: true }),
    fail: (service: string, status: number) => send('PUT', `faults/${service}`, { status }),
    returnInvalidResponses: (service: string) =>
      send('PUT', `faults/${service}`, { body: '<p>Welcome to the hotel' }),
    restoreAll: () => send('DELETE', 'faults'),
  };
}
