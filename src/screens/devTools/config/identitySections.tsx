import { useState } from 'react';
import { restartApp } from '@/platform/shell/restartApp';
import { getAppId, getBundleId, setBundleId } from '@/services/appIdentity';
import { ToolButton, ToolField } from '../common/controls';
import { attempt, useAsyncValue } from '../common/useAsyncValue';

interface Props {
  name: string;
  /** The id's name in test identifiers. */
  slug: string;
  read: () => Promise<string | undefined>;
  onSet: (text: string) => Promise<void>;
}

function IdSection({ name, slug, read, onSet }: Props) {
  const { value: stored } = useAsyncValue(read, `Could not read the ${name}`);
  const [typed, setTyped] = useState<string>();
  const text = typed ?? stored ?? '';
  return (
    <>
      <ToolField label={name} testID={`sys-config-${slug}-text-input`} value={text} onChangeText={setTyped} />
      <ToolButton
        label={`Set ${name}`}
        testID={`sys-config-set-${slug}-button`}
        onPress={() => attempt(`Could not set the ${name}`, () => onSet(text))}
      />
    </>
  );
}

/** The app id is part of the build, so it can't be changed. The button only restarts the app. */
export const AppIdSection = () => (
  <IdSection name="App Id" slug="app-id" read={getAppId} onSet={restartApp} />
);

export const BundleIdSection = () => (
  <IdSection name="Bundle Id" slug="bundle-id" read={getBundleId} onSet={setBundleId} />
);
