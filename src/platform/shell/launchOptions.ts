/** What the native shell may ask of a start of the app. */
export interface LaunchOptions {
  configEnvironment?: string;
  /** The app runs under user-interface tests. */
  isAppium?: boolean;
  /** The app runs in a hosted emulator. */
  isAppetize?: boolean;
  enableDatadog?: boolean;
  /** JSON: what a live preview of an event's configuration shows. */
  eventPreviewParamsStr?: string;
}

/** The options of this start, from the properties that the shell gave the root component. */
export const readLaunchOptions = (fromShell: LaunchOptions): LaunchOptions => fromShell;
