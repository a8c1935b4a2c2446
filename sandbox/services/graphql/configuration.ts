import { type CreateResolvers, requireLogin } from './endpoint';

/** The attendee web product's settings, and the planner's designer with its live preview on a phone. */
export const createConfigurationResolvers: CreateResolvers = ({ events, documents }, topics) => {
  /** The event that each preview session shows. */
  const previews = new Map<string, string>();

  function publish(sessionId: string, content: string) {
    const message = { sessionId, appConfigString: content, lastModified: new Date().toISOString() };
    topics.publish('ConfigChanged', message);
    return message;
  }

  /** What the designer does when it hears of a phone: it sends what the planner sees. */
  function showConfiguration(sessionId: string, changes: object = {}) {
    const event = events.find(({ id }) => id === previews.get(sessionId));
    const configuration = event && documents.find(event.environment, 'EventAppConfig', event.id);
    return publish(sessionId, JSON.stringify({ configuration: { ...configuration, ...changes } }));
  }

  const watchPreview = (wanted: { sessionId?: string }) => topics.subscribe('ConfigChanged', wanted);

  return {
    fields: {
      getPlexaConfig(_: unknown, caller) {
        const { summary } = requireLogin(caller).event;
        return {
          webPublishDetails: { publishedDate: summary.startDate, lastModifiedDate: summary.startDate },
          securitySettings: { documentSharingEnabled: true },
        };
      },

      notifyNewDeviceSession: ({ sessionId }: { sessionId: string }) => showConfiguration(sessionId),

      notifyConfigChanged({ eventId, sessionId, appConfigString }: PreviewMessage) {
        previews.set(sessionId, eventId);
        return publish(sessionId, appConfigString);
      },

      ConfigChanged: watchPreview,
    },
    actions: {
      preview: {
        label: 'Choose another look in the live preview',
        fields: { sessionId: 'the id of the preview session', themeTemplate: 'vigor' },
        run: ({ sessionId, themeTemplate }) =>
          showConfiguration(String(sessionId), { themeTemplate, theme: undefined }),
      },
    },
  };
};

interface PreviewMessage {
  eventId: string;
  sessionId: string;
  appConfigString: string;
}
