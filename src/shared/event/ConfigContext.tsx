import { createContext, type ReactNode, useContext, useEffect, useMemo, useState } from 'react';
import { buildConfig, type EnvironmentConfig } from '@/services/settings/configuration';
import { useAsyncStorage } from '../deviceStorage';

interface AppSwitches {
  isDefaultApp: boolean;
  toggleDefaultApp: (value: boolean) => void;
  devToggleTermsEnabled: boolean;
  setDevToggleTermsEnabled: (value: boolean) => void;
  devToggleConsentEnabled: boolean;
  setDevToggleConsentEnabled: (value: boolean) => void;
}

export type Config = AppSwitches & EnvironmentConfig;

export const ConfigContext = createContext<Partial<Config>>({});

/** Returns the selected environment's configuration with the app-wide switches. Empty outside the provider. */
export const useConfig = (): Partial<Config> => useContext(ConfigContext);

const BUILT_AS_DEFAULT_APP = Boolean(buildConfig.IS_DEFAULT_APP);

export function ConfigProvider({ config, children }: { config: EnvironmentConfig; children: ReactNode }) {
  const [isDefaultApp, setIsDefaultApp] = useState(BUILT_AS_DEFAULT_APP);
  const [devToggleTermsEnabled, setDevToggleTermsEnabled] = useState(false);
  const [devToggleConsentEnabled, setDevToggleConsentEnabled] = useState(false);
  const storage = useAsyncStorage('isDefaultApp', BUILT_AS_DEFAULT_APP);

  useEffect(() => {
    storage.getDataFromStorage(setIsDefaultApp);
  }, [storage]);

  const value = useMemo(
    () => ({
      isDefaultApp,
      toggleDefaultApp: (chosen: boolean) => {
        setIsDefaultApp(chosen);
        storage.saveDataToStorage(chosen);
      },
      devToggleTermsEnabled,
      setDevToggleTermsEnabled,
      devToggleConsentEnabled,
      setDevToggleConsentEnabled,
      ...config,
    }),
    [isDefaultApp, devToggleTermsEnabled, devToggleConsentEnabled, storage, config],
  );
  return <ConfigContext value={value}>{children}</ConfigContext>;
}
