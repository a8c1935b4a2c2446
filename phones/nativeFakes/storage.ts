import { phoneOptions } from './phoneOptions';

const { secrets, texts, settings } = phoneOptions.stores;

export const secureStore = {
  getValueWithKeyAsync: async (key: string) => secrets.get(key) ?? null,
  setValueWithKeyAsync: async (value: string, key: string) => void secrets.set(key, value),
};

type Callback = (failure: null, found?: unknown) => void;

export const asyncStorage = {
  multiGet: (keys: string[], done: Callback) =>
    done(
      null,
      keys.map((key) => [key, texts.get(key) ?? null]),
    ),
  multiSet(entries: [string, string][], done: Callback) {
    for (const [key, text] of entries) texts.set(key, text);
    done(null);
  },
  multiRemove(keys: string[], done: Callback) {
    for (const key of keys) texts.delete(key);
    done(null);
  },
  getAllKeys: (done: Callback) => done(null, Array.from(texts.keys())),
};

/** Fake of iOS's user defaults, which the Settings app reads. */
export const userDefaults = {
  getConstants: () => ({ settings: Object.fromEntries(settings) }),
  setValues(values: object) {
    for (const [name, value] of Object.entries(values)) settings.set(name, value);
  },
};
