import { useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { Text } from 'react-native';
import type { AccessToken } from '@/account/accessTokens';
import { AuthManager } from '@/account/authManager';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { Logger } from '@/services/logging/logger';
import { CodeBox, Field, ToolButton, ToolPage } from '../parts/controls';
import { ResultTree } from '../parts/ResultTree';
import { maskSecrets } from '../parts/secrets';
import { attempt, useLoaded } from '../parts/useLoaded';
import { useStyles } from '../parts/useStyles';
import { applyDraft, draftFromJson, draftOf, toSeconds } from './tokenDraft';

const logger = new Logger('AccessTokenDetailScreen');

export function AccessTokenDetailScreen() {
  const { eventId, environment } = useNavigationParams('AccessTokenDetail');
  const { styles } = useStyles();
  const { value: stored, error } = useLoaded(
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
  const [draft, setDraft] = useState(() => draftOf(stored));

  function editJson(json: string) {
    try {
      setDraft(draftFromJson(json));
    } catch {
      logger.warn('Invalid JSON entered into textbox');
    }
  }

  async function save() {
    const { event, environment } = stored;
    const auth = AuthManager.getInstance();
    // The token may have been refreshed meanwhile, and the old refresh token is worth nothing then.
    const current = (await auth.getAccessToken(event, environment)) ?? stored;
    await auth.saveAccessToken(event, applyDraft(current, draft), environment);
    if (navigation.isFocused()) navigation.goBack();
  }

  return (
    <>
      <Field
        label="Access Token"
        testID="devTools-AccessTokenDetailScreen-accessToken"
        value={draft.token}
        onChangeText={(token) => setDraft({ ...draft, token })}
      />
      <Field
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
