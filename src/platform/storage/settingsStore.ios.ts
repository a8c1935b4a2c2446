import { Settings } from 'react-native';
import type { SettingsStore } from './settingsStore';

export const settingsStore: SettingsStore | undefined = {
  get: (key) => Settings.get(key),
  set: (key, value) => Settings.set({ [key]: value }),
};
