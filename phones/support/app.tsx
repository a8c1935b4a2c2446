import { configure, render, screen } from '@testing-library/react-native/pure';
import { AppRegistry, Platform } from 'react-native';
import type { LaunchOptions } from '@/platform/shell/launchOptions';
import { ownModule } from '../native/ownModule';
import { type Phone, readComponentName } from './generatedProjects';
import { sandbox } from './sandbox';

/** Runs the bundle's entry, and mounts what the phone's shell asks for. */
export function startApp(launchOptions: LaunchOptions): void {
  const register = jest.spyOn(AppRegistry, 'registerComponent');
  require('../../index');
  const name = readComponentName(Platform.OS as Phone);
  const Root = register.mock.calls.find(([registered]) => registered === name)?.[1]();
  if (!Root) throw new Error(`The shell asks for "${name}", which is not registered`);
  if (Platform.OS === 'ios') ownModule.launchOptions = launchOptions;
  render(Platform.OS === 'ios' ? <Root /> : <Root {...launchOptions} />);
}

type Drawn = ReturnType<typeof screen.toJSON> | string | Drawn[];

/** Texts outside `<Text>`: a browser shows them, a phone throws. */
function findLooseTexts(drawn: Drawn): string[] {
  if (typeof drawn === 'string') return [drawn];
  if (Array.isArray(drawn)) return drawn.flatMap(findLooseTexts);
  return !drawn || drawn.type === 'Text' ? [] : findLooseTexts(drawn.children);
}

/** Gives the tests of one file a platform and a running app. A logged error or a loose text fails a test. */
export function setUpApp(launchOptions: LaunchOptions): void {
  configure({ asyncUtilTimeout: 30_000 });
  // The app changes by itself all the time, which React would take for a test's mistake.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  const errors: unknown[][] = [];
  jest.spyOn(console, 'error').mockImplementation((...error) => errors.push(error));

  beforeAll(async () => {
    process.env.EXPO_PUBLIC_SANDBOX_URL = await sandbox.start();
    startApp(launchOptions);
  });
  afterEach(() => {
    expect(errors.splice(0)).toEqual([]);
    expect(findLooseTexts(screen.toJSON())).toEqual([]);
  });
  afterAll(() => {
    sandbox.stop();
    screen.unmount();
  });
}
