import { sandbox } from '../../e2e/support/sandbox';
import type { LaunchOptions } from '../../src/platform/shell/launchOptions';
import { phone } from './phone';

/** Gives the tests of one file a platform and a phone that runs the app. A logged error fails a test. */
export function setUpApp(launchOptions: LaunchOptions): {
  restart(notificationResponse: object): Promise<void>;
} {
  let sandboxUrl: string;

  beforeAll(async () => {
    sandboxUrl = await sandbox.start();
    await phone.start(sandboxUrl, launchOptions);
  });
  afterEach(() => expect(phone.errors.splice(0)).toEqual([]));
  afterAll(() => {
    phone.uninstall();
    return sandbox.stop();
  });

  return {
    /** Ends the app, and starts it again by a press on a notification. */
    restart(notificationResponse) {
      phone.endApp();
      return phone.start(sandboxUrl, launchOptions, notificationResponse);
    },
  };
}
