/*
 * Arranges the configuration sections on one page and holds the date override, which two of them
 * can change. `LocalStorage` and `AppDateTimeSection` share one setter, so a date set by the
 * former also shows up in the latter.
 */
import { useState } from 'react';
import { getDateTimeOverride } from '@/services/dates';
import { storeDateOverride } from '@/services/settings/dateOverride';
import { ToolPage } from '../common/controls';
import { attempt } from '../common/useAsyncValue';
import { AccessTokenList } from '../tokens/AccessTokenList';
import { AppDateTimeSection } from './AppDateTimeSection';
import { EnvironmentSwitcher } from './EnvironmentSwitcher';
import { AppIdSection, BundleIdSection } from './identitySections';
import { LocalStorage } from './LocalStorage';
import { BrandedAppSection, LoginToggles, LogOverlaySwitch, NetworkStatusSection } from './switchSections';

export function ConfigManagementScreen() {
  // The function itself is passed, so React calls it only for the first render.
  const [date, setDate] = useState(getDateTimeOverride);
  const onSetDate = (chosen: Date | undefined) =>
    attempt('Could not store the date', async () => {
      // Stored before it is shown. If storing fails, `attempt` logs the error and the page keeps
      // the previous date.
      await storeDateOverride(chosen);
      setDate(chosen);
    });
  return (
    <ToolPage testID="config-management-scroll-view">
      <LogOverlaySwitch />
      <LoginToggles />
      <EnvironmentSwitcher />
      <NetworkStatusSection />
      <AccessTokenList />
      <BrandedAppSection />
      <AppIdSection />
      <BundleIdSection />
      <LocalStorage onSetDate={onSetDate} />
      <AppDateTimeSection date={date} onSetDate={onSetDate} />
    </ToolPage>
  );
}
