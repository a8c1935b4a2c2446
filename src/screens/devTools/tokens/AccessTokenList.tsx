import { useLinkTo } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { AuthManager, setMockTTLOverrides } from '@/account/authManager';
import { IconButton } from '@/components/buttons/IconButton';
import { ToggleSwitch } from '@/components/buttons/ToggleSwitch';
import { openURL } from '@/navigation/openURL';
import { useAsyncValue } from '../common/useAsyncValue';
import { useStyles } from '../common/useStyles';
import { toSeconds } from './tokenDraft';

const OVERRIDE_LABEL = 'Access Token TTL Override (secs):';

const readTokens = () => AuthManager.getInstance().getAllAccessTokens();

function overrideBearerTokenTTL(enabled: boolean, ttl: string): void {
  const seconds = toSeconds(ttl);
  setMockTTLOverrides(enabled && seconds ? { bearerTokenTTL: Number(seconds) } : {});
}

export function AccessTokenList() {
  const linkTo = useLinkTo();
  const { styles, theme } = useStyles();
  const { value: tokens = [] } = useAsyncValue(readTokens, 'Could not read the tokens');
  const [isOn, setIsOn] = useState(false);
  const [ttl, setTtl] = useState('20');
  return (
    <View>
      <Text style={styles.header}>Access Tokens: </Text>
      <View style={styles.switchContainer}>
        <Text style={styles.switchLabel}>{OVERRIDE_LABEL}</Text>
        <ToggleSwitch
          accessibilityLabel={OVERRIDE_LABEL}
          testID="devTools-AccessTokenList-overrideAccessTokenTTL"
          value={isOn}
          onValueChange={(enabled) => {
            setIsOn(enabled);
            overrideBearerTokenTTL(enabled, ttl);
          }}
        />
        <TextInput
          style={[styles.plain, layout.ttl]}
          placeholder="Access Token TTL"
          accessibilityLabel="TTL"
          testID="devTools-AccessTokenList-editAccessTokenTTL"
          value={ttl}
          onChangeText={(text) => {
            setTtl(text);
            if (isOn) overrideBearerTokenTTL(true, text);
          }}
        />
      </View>
      <View style={styles.accessTokenListContainer}>
        {tokens.length === 0 && <Text style={styles.body}>No tokens.</Text>}
        {tokens.map(({ id, event, environment }) => (
          <View key={`${environment}/${id}`} style={styles.accessTokenListItemContainer}>
            <Text style={[styles.plain, layout.event]}>{event}</Text>
            <IconButton
              size="medium"
              iconName="edit_medium"
              backgroundColor={theme.colors.platform.background1}
              style={styles.accessTokenListItemButton}
              accessibilityLabel="edit access token"
              testID="devTools-AccessTokenList-editAccessTokenButton"
              onPress={() => openURL(linkTo, `/devtools/token/${id}/${environment}`)}
            />
          </View>
        ))}
      </View>
    </View>
  );
}

const layout = StyleSheet.create({ ttl: { width: 56, textAlign: 'right' }, event: { flex: 1 } });
