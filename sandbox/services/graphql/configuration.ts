import { type CreateResolvers, requireLogin } from './endpoint';

/** The settings of the attendee website, and the live preview in which organisers see their design on a phone. */
export const createConfigurationResolvers: CreateResolvers = ({ events, documents }, topics) => {
  /** The event id of each preview session. */
  const previews = new Map<string, string>();

  function publish(sessionId: string, content: string) {
    const message = { sessionId, appConfigString: content, lastModified: new Date().toISOString() };
    topics.publish('ConfigChanged', message);
    return message;
  }

  /**
   * Sends the event's configuration to the phones of a preview session. The organiser's design tool does that when a
   * phone joins.
   */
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
