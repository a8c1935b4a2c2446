/** The page that the system's own Settings app shows for this app. */
export interface SystemSettings {
  get(key: string): unknown;
  set(key: string, value: string): void;
}

/** Only iOS has one. */
export const systemSettings: SystemSettings | undefined = undefined;
