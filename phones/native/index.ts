// Stands in for the native code of a phone. A library that brings more of it gets a line in one of the tables,
// unless the empty answers that Expo's preset gives in its place will do.
import 'react-native-gesture-handler/jestSetup';
import { NativeModules } from 'react-native';
import '../../scripts/jestScreensSetup';
import { endTimers } from '@/testing/timers';
import { constants } from './constants';
import { cryptography } from './cryptography';
import { fetchModule } from './fetch';
import { netInfo } from './netInfo';
import { ownModule } from './ownModule';
import { Picture, pictures } from './Picture';
import { sqlite } from './sqlite';
import { secureStore, settings } from './stores';
import { endSockets, webSockets } from './webSockets';

const REACT_NATIVE_MODULES: Record<string, object> = {
  // The systems answer in different forms.
  ImageLoader: { getSize: async () => Object.assign([320, 240], { width: 320, height: 240 }) },
  OPSQLite: sqlite,
  RNCDatePicker: {},
  RNCMaterialDatePicker: {},
  RNCMaterialTimePicker: {},
  RNCNetInfo: netInfo,
  RNCTimePicker: {},
  SettingsManager: settings,
  WebSocketModule: webSockets,
};

const EXPO_MODULES: Record<string, object> = {
  ExpoCrypto: cryptography,
  ExpoFetchModule: fetchModule,
  ExpoImage: pictures,
  ExpoNavigationBar: { setHidden: () => undefined },
  ExpoSecureStore: secureStore,
  ExponentConstants: constants,
  ZizaziVizeriNative: ownModule,
};

const EXPO_VIEWS: Record<string, object> = {
  ExpoImage: Picture,
};

/** Packages, or files of them, that are replaced as a whole: mostly by what they bring for tests. */
const PACKAGES: Record<string, () => unknown> = {
  '@react-native-async-storage/async-storage': () =>
    require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
  '@shopify/flash-list/dist/recyclerview/utils/measureLayout': () => require('./listMeasuring'),
  'expo-image-manipulator': () => require('./imageManipulator'),
  'expo-notifications': () => require('./notifications'),
  'expo-video': () => require('./video'),
  'react-native-branch': () => ({ subscribe: () => () => undefined }),
  'react-native-safe-area-context': () => require('react-native-safe-area-context/jest/mock').default,
  'react-native-worklets': () => require('react-native-worklets/src/mock'),
  'react-native/Libraries/AppState/AppState': () => require('./appState'),
};

for (const [name, value] of Object.entries(REACT_NATIVE_MODULES)) {
  Object.defineProperty(NativeModules, name, { value });
}

const expo = require('expo-modules-core');
for (const [finder, table] of [
  ['requireNativeModule', EXPO_MODULES],
  ['requireOptionalNativeModule', EXPO_MODULES],
  ['requireNativeViewManager', EXPO_VIEWS],
] as const) {
  const find = expo[finder];
  expo[finder] = (name: string) => table[name] ?? find(name);
}

for (const [name, replace] of Object.entries(PACKAGES)) jest.doMock(name, replace);

afterAll(endTimers);
afterAll(endSockets);
