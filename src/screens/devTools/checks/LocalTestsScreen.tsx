/*
 * Lists the checks of `checkPackages` under one heading per package and runs a check when its
 * button is pressed; nothing runs when the screen opens. Each row joins the event context and the
 * Apollo client into the context that its check needs, and keeps its own result, so running one
 * check leaves the other rows as they are.
 */
import { useApolloClient } from '@apollo/client/react';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useEventContext } from '@/database/eventContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { ToolButton } from '../common/controls';
import { EventToolFrame } from '../common/EventToolFrame';
import { useStyles } from '../common/useStyles';
import { type Check, type CheckResult, checkPackages, runCheck } from './checks';

export function LocalTestsScreen() {
  const { styles, theme } = useStyles();
  return (
    <EventToolFrame title="Local Tests" onBack={() => NavigationActions.exitEvent()}>
      {checkPackages.map(({ name, checks }) => (
        <View key={name}>
          <Text role="heading" style={[styles.plain, theme.text.h3]}>
            {name}
          </Text>
          {checks.map((check) => (
            <ResultRow key={check.name} check={check} />
          ))}
        </View>
      ))}
    </EventToolFrame>
  );
}

function ResultRow({ check }: { check: Check }) {
  const { styles, theme } = useStyles();
  // Hooks can't be called from a press handler, so the context is put together while rendering and
  // the handler below closes over it.
  const context = { ...useEventContext(), client: useApolloClient() };
  // Before the first run the status reads "failed" and the result is empty. `runCheck` turns
  // errors into results, so `setResult` gets a value for failed checks too.
  const [{ passed, message }, setResult] = useState<CheckResult>({ passed: false });
  return (
    <View style={layout.row} testID={check.name}>
      <Text style={[styles.plain, theme.text.h5]}>{check.name}</Text>
      <Text style={styles.plain}>{check.description}</Text>
      <Text style={styles.plain}>{`Status: ${passed ? 'passed' : 'failed'}`}</Text>
      <Text style={styles.plain}>Result:</Text>
      <Text style={styles.plain}>{message}</Text>
      <ToolButton label="Run Test" onPress={() => runCheck(check, context).then(setResult)} />
    </View>
  );
}

const layout = StyleSheet.create({
  row: { paddingVertical: 12, gap: 4, borderBottomWidth: StyleSheet.hairlineWidth },
});
