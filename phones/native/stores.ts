const secrets = new Map<string, string>();

export const secureStore = {
  getValueWithKeyAsync: async (key: string) => secrets.get(key) ?? null,
  setValueWithKeyAsync: async (value: string, key: string) => secrets.set(key, value),
};

/** What the Settings app of iOS reads. */
export const userDefaults: Record<string, unknown> = {};

export const settings = {
  getConstants: () => ({ settings: { ...userDefaults } }),
  setValues: (values: object) => Object.assign(userDefaults, values),
};
