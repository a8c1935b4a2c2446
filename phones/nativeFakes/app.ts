// Calls from native code to the app.
import { phoneOptions } from './phoneOptions';

type Callable = Record<string, (...values: unknown[]) => void>;

/** JavaScript modules that React Native has registered for native code. */
const callables: Record<string, () => Callable> = {};

/** Runs code of the app, and reports what it throws. On a phone, such an error would end the app. */
export function runAppCode(run: () => void): void {
  try {
    run();
  } catch (error) {
    phoneOptions.onError(describe(error));
  }
}

const describe = (error: unknown) =>
  error instanceof Error ? (error.stack ?? error.message) : String(error);

export const emitDeviceEvent = (event: string, details: unknown): void =>
  runAppCode(() => callables.RCTDeviceEventEmitter?.().emit?.(event, details));

export const startApp = (component: string): void =>
  runAppCode(() =>
    callables.AppRegistry?.().runApplication?.(component, {
      rootTag: 11,
      fabric: true,
      // On iOS, the app reads the launch options from its own native module.
      initialProps: phoneOptions.system === 'android' ? phoneOptions.launchOptions : {},
    }),
  );

Object.assign(globalThis, {
  RN$Bridgeless: true,
  RN$registerCallableModule(name: string, make: () => Callable) {
    callables[name] = make;
  },
  RN$handleException(error: unknown, isFatal: boolean) {
    // Errors that aren't fatal have already been logged.
    if (isFatal) phoneOptions.onError(describe(error));
    return true;
  },
});
