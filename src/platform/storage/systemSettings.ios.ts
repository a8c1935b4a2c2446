import { Settings } from 'react-native';
import type { SystemSettings } from './systemSettings';

export const systemSettings: SystemSettings | undefined = {
  get: (key) => Settings.get(key),
  set: (key, value) => Settings.set({ [key]: value }),
};
