import {
  createContext,
  type Dispatch,
  type ReactNode,
  type SetStateAction,
  useCallback,
  useContext,
  useMemo,
  useState,
} from 'react';
import { isStreaming, type WebcastStatus } from './webcast';

export type WebcastsBySession = Partial<Record<string, WebcastStatus>>;

interface WebcastStreamStatus {
  updatedWebcastsBySession?: WebcastsBySession;
  setUpdatedWebcastsBySession: Dispatch<SetStateAction<WebcastsBySession>>;
  /** Merges the update into the webcast's last state, one level deep: a `player` replaces the previous one. */
  updateWebcastStreamStatus?: (update: WebcastStatus) => void;
}

export const WebcastStreamStatusContext = createContext<WebcastStreamStatus>({
  setUpdatedWebcastsBySession: () => undefined,
});

/** Holds the status of the live streams of all events while the app runs. */
export function WebcastStreamStatusProvider({ children }: { children: ReactNode }) {
  const [webcasts, setWebcasts] = useState<WebcastsBySession>({});
  const value = useMemo(
    (): WebcastStreamStatus => ({
      updatedWebcastsBySession: webcasts,
      setUpdatedWebcastsBySession: setWebcasts,
      updateWebcastStreamStatus: (update) =>
        setWebcasts((held) => ({ ...held, [update.sessionId]: { ...held[update.sessionId], ...update } })),
    }),
    [webcasts],
  );
  return <WebcastStreamStatusContext value={value}>{children}</WebcastStreamStatusContext>;
}

export function useWebcastStreamStatusContext(isLoggedIn = false) {
  const webcastStreamStatusContext = useContext(WebcastStreamStatusContext);
  const webcasts = webcastStreamStatusContext.updatedWebcastsBySession;
  const isSessionStreaming = useCallback(
    (sessionId: string) => isLoggedIn && isStreaming(webcasts?.[sessionId]),
    [isLoggedIn, webcasts],
  );
  return { webcastStreamStatusContext, isSessionStreaming };
}
