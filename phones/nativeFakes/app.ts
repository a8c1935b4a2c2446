// How the phone speaks to the app.
import { phoneOptions } from './phoneOptions';

type Callable = Record<string, (...values: unknown[]) => void>;

/** What React Native offers to native code. */
const callables: Record<string, () => Callable> = {};

/** Runs code of the app. What it throws ends the app of a phone. */
export function callApp(run: () => void): void {
  try {
    run();
  } catch (error) {
    phoneOptions.onError(describe(error));
  }
}

const describe = (error: unknown) =>
  error instanceof Error ? (error.stack ?? error.message) : String(error);

export const emitDeviceEvent = (event: string, details: unknown): void =>
  callApp(() => callables.RCTDeviceEventEmitter?.().emit?.(event, details));

export const startApp = (component: string): void =>
  callApp(() =>
    callables.AppRegistry?.().runApplication?.(component, {
      rootTag: 11,
      fabric: true,
      // On iOS the app asks its own native module for them.
      initialProps: phoneOptions.system === 'android' ? phoneOptions.launchOptions : {},
    }),
  );

Object.assign(globalThis, {
  RN$Bridgeless: true,
  RN$registerCallableModule(name: string, make: () => Callable) {
    callables[name] = make;
  },
  RN$handleException(error: unknown, isFatal: boolean) {
    // The others have been logged already.
    if (isFatal) phoneOptions.onError(describe(error));
    return true;
  },
});
