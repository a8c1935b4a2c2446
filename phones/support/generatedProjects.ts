import { execFileSync } from 'node:child_process';
import { cpSync, mkdtempSync, readFileSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { IOSConfig } from 'expo/config-plugins';
import { expo } from '../../app.json';

const SOURCES = [
  '.env',
  'app.config.js',
  'app.json',
  'assets',
  'modules',
  'package.json',
  'plugins',
  'src/localization/catalogues',
];

/** Generates the projects for Xcode and Gradle in a temporary folder, and returns its path. */
export function generateProjects(sandboxUrl = ''): string {
  const folder = mkdtempSync(join(tmpdir(), 'phone-projects-'));
  for (const source of SOURCES) cpSync(source, join(folder, source), { recursive: true });
  symlinkSync(resolve('node_modules'), join(folder, 'node_modules'));
  execFileSync('npx', ['expo', 'prebuild', '--no-install'], {
    cwd: folder,
    env: { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_PUBLIC_SANDBOX_URL: sandboxUrl },
    stdio: 'pipe',
  });
  return folder;
}

/** Returns the folder with the projects of a release, which are generated once before all tests. */
export const getReleaseFolder = (): string => String(process.env.PHONE_PROJECTS);

export const readProjectFile = (path: string, folder = getReleaseFolder()): string =>
  readFileSync(join(folder, path), 'utf8');

/** The name of the Xcode project, which Expo derives from the app's. */
export const XCODE_PROJECT = IOSConfig.XcodeUtils.sanitizedName(expo.name);

/** The folder of the Android app's Kotlin files, below android/app/src/main. */
export const KOTLIN_FOLDER = `java/${expo.android.package.replaceAll('.', '/')}`;

export const NATIVE_ENTRY_FILES = {
  ios: {
    file: `ios/${XCODE_PROJECT}/AppDelegate.swift`,
    componentName: /reactNativeFactoryModuleName = "(.+)"/,
  },
  android: {
    file: `android/app/src/main/${KOTLIN_FOLDER}/MainActivity.kt`,
    componentName: /getMainComponentName\(\): String = "(.+)"/,
  },
};

export type PhoneSystem = keyof typeof NATIVE_ENTRY_FILES;

/** Returns the name of the React component that the native code starts. */
export function readComponentName(phone: PhoneSystem): string | undefined {
  const { file, componentName } = NATIVE_ENTRY_FILES[phone];
  return componentName.exec(readProjectFile(file))?.[1];
}
