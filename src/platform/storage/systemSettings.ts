/** Values on the app's page in the Settings app of iOS. */
export interface SystemSettings {
  get(key: string): unknown;
  set(key: string, value: string): void;
}

/** Undefined, because only iOS has such a page. */
export const systemSettings: SystemSettings | undefined = undefined;
