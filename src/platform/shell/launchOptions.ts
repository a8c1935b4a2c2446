/** Options that the native app can pass to JavaScript when it starts. */
export interface LaunchOptions {
  configEnvironment?: string;
  /** Whether automated UI tests run the app. */
  isAppium?: boolean;
  /** Whether the app runs in a hosted emulator. */
  isAppetize?: boolean;
  enableDatadog?: boolean;
  /** JSON that describes the contents of a live preview of an event's configuration. */
  eventPreviewParamsStr?: string;
}

/** Returns the options of this start. On Android, they are the initial properties of the root component. */
export const readLaunchOptions = (fromShell: LaunchOptions): LaunchOptions => fromShell;
