import { sandbox } from '../../e2e/support/sandbox';
import type { LaunchOptions } from '../../src/platform/shell/launchOptions';
import { phone } from './phone';

/** Starts a sandbox, and a phone with the app, for the tests of one file. A test fails if the app logs an error. */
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
    /** Ends the app, and starts it again as if the user had pressed a notification. */
    restart(notificationResponse) {
      phone.endApp();
      return phone.start(sandboxUrl, launchOptions, notificationResponse);
    },
  };
}
