import { useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { Text } from 'react-native';
import type { AccessToken } from '@/account/accessTokens';
import { AuthManager } from '@/account/authManager';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { Logger } from '@/services/logging/logger';
import { CodeBox, ToolButton, ToolField, ToolPage } from '../common/controls';
import { ResultTree } from '../common/ResultTree';
import { maskSecrets } from '../common/secrets';
import { attempt, useAsyncValue } from '../common/useAsyncValue';
import { useStyles } from '../common/useStyles';
import { applyDraft, createTokenDraft, parseTokenDraft, toSeconds } from './tokenDraft';

const logger = new Logger('AccessTokenDetailScreen');

export function AccessTokenDetailScreen() {
  const { eventId, environment } = useNavigationParams('AccessTokenDetail');
  const { styles } = useStyles();
  const { value: stored, error } = useAsyncValue(
    useCallback(() => AuthManager.getInstance().getAccessToken(eventId, environment), [eventId, environment]),
    'Could not read the token',
  );
  return (
    <ToolPage>
      <Text style={styles.header}>Event ID</Text>
      <Text style={styles.body}>{eventId}</Text>
      {error && <Text style={styles.body}>{error.message}</Text>}
      {stored === null && <Text style={styles.body}>No tokens.</Text>}
      {stored && <TokenEditor key={`${stored.environment}/${stored.event}`} stored={stored} />}
    </ToolPage>
  );
}

function TokenEditor({ stored }: { stored: AccessToken }) {
  const navigation = useNavigation();
  const [draft, setDraft] = useState(() => createTokenDraft(stored));

  function editJson(json: string) {
    try {
      setDraft(parseTokenDraft(json));
    } catch {
      logger.warn('Invalid JSON entered into textbox');
    }
  }

  async function save() {
    const { event, environment } = stored;
    const auth = AuthManager.getInstance();
    // The token may have been refreshed meanwhile, which invalidates the old refresh token.
    const current = (await auth.getAccessToken(event, environment)) ?? stored;
    await auth.saveAccessToken(event, applyDraft(current, draft), environment);
    if (navigation.isFocused()) navigation.goBack();
  }

  return (
    <>
      <ToolField
        label="Access Token"
        testID="devTools-AccessTokenDetailScreen-accessToken"
        value={draft.token}
        onChangeText={(token) => setDraft({ ...draft, token })}
      />
      <ToolField
        label="TTL"
        testID="devTools-AccessTokenDetailScreen-ttl"
        value={draft.ttl}
        onChangeText={(text) => setDraft({ ...draft, ttl: toSeconds(text) })}
      />
      <CodeBox
        label="Access Token JSON"
        testID="devTools-AccessTokenDetailScreen-accessTokenJson"
        value={draft.json}
        onChangeText={editJson}
      />
      <ToolButton
        label="Save and Close"
        testID="devTools-AccessTokenDetailScreen-closeButton"
        onPress={() => attempt('Could not save the token', save)}
      />
      <ResultTree data={maskSecrets(JSON.parse(draft.json))} />
    </>
  );
}
