interface Locale {
  localeId: number;
  cultureCode: string;
  languageName: string;
  languageCountry: string;
}

/** Creates the functions by which tests control the sandbox while the app runs. */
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
    /** Returns the push channels to which all devices together have subscribed. */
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
    /** Expires the attendee's token, so that the next request with it is refused. The login itself stays valid. */
    expireToken: (attendeeId: string) => send('POST', 'login/expire-token', { attendeeId }),
    endLogin: (attendeeId: string) => send('POST', 'login/end-login', { attendeeId }),
    /** Ends the event's sync sessions, so that phones request new ones with their current tokens. */
    endSyncSessions: (eventId: string) => send('POST', 'sync-sessions/end', { eventId }),
    /** Sends a magic link, and returns its path within the app. */
    mailMagicLink: async (eventId: string, attendeeId: string): Promise<string> => {
      const { link } = (await send('POST', 'login/magic-link', { eventId, attendeeId })) as { link: string };
      return link.replace(new URL(link).origin, '');
    },
    /** Returns the code that was last mailed to the email address. */
    readLoginCode: async (email: string): Promise<string> => {
      const mails = (await send('GET', 'login/mails')) as { to: string; code?: string }[];
      return mails.find(({ to, code }) => to === email && code)?.code ?? '';
    },
    setStreamStatus: (sessionId: string, streamStatus: string) =>
      send('POST', 'graphql/stream', { sessionId, streamStatus }),
    /** Returns the check-ins, check-outs and heartbeats of all viewers of videos, in chronological order. */
    readEncounters: async (): Promise<string[]> =>
      ((await send('GET', 'graphql/encounters')) as { mode: string }[]).map(({ mode }) => mode),
    requestAppointment: (eventId: string, attendeeId: string, inviteeId: string, name: string) =>
      send('POST', 'appointments/request', { eventId, attendeeId, inviteeId, name, inMinutes: 60 * 24 * 5 }),
    askQuestion: (session: string, email: string, text: string) =>
      send('POST', 'graphql/askQuestion', { session, email, text }),

    /** Returns the appointments with this name, as a separate entry for each attendee who takes part. */
    readAppointments: async (name: string) =>
      ((await send('GET', 'appointments/appointments')) as { name: string }[]).filter(
        (entry) => entry.name === name,
      ),
    moderateQuestion: (session: string, question: string, status: string) =>
      send('POST', 'graphql/moderateQuestion', { session, question, status }),
    displayQuestion: (session: string, question: string) =>
      send('POST', 'graphql/displayQuestion', { session, question }),
    switchQA: (session: string, state: 'open' | 'closed' | 'off') =>
      send('POST', 'graphql/switchQA', { session, state }),
    appointModerator: (session: string, email: string) =>
      send('POST', 'graphql/appointModerator', { session, email }),
    simulateAudience: (session: string, crowd: { questions: number; votes: number }) =>
      send('POST', 'graphql/simulateAudience', { session, ...crowd }),
    awardPoints: (email: string, goal: string, times: number) =>
      send('POST', 'gamification/award', { email, goal, times }),

    /** Performs an action of an attendee in a conversation with one or several others. */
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
