import type { DocumentNode, OperationVariables } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { Kind, print, visit } from 'graphql';
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { sessionResolverDefinition } from '@/graphql/resolvers/sessions/session';
import { toError } from '@/services/errors';
import { CodeBox, ToolButton, ToolRow } from '../common/controls';
import { ResultTree } from '../common/ResultTree';
import { maskQueryResult } from '../common/secrets';
import { useStyles } from '../common/useStyles';

export type RunnerView = 'viewQuery' | 'editQuery' | 'editVariables' | 'loadQuery' | 'runQuery';

export interface Operation {
  query: DocumentNode;
  variables: OperationVariables;
}

const SAMPLE_SESSION = {
  eventId: '7b1d6a52-0c43-4e8f-9a27-5d2f6c90e31b',
  id: '81e4b58e-6a38-4df4-ab65-6e55742c1448',
};

export const toJson = (value: unknown): string => JSON.stringify(value, null, 2);

export function QueryViewer({
  query,
  variables,
  onOpen,
}: Operation & { onOpen: (view: RunnerView) => void }) {
  const code = [useStyles().styles.plain, layout.code];
  return (
    <>
      <Text style={code} testID="GQLQueryScreen-Viewer-queryString">
        {print(query)}
      </Text>
      <Text style={code} testID="GQLQueryScreen-Viewer-variablesJSON">
        {toJson(variables)}
      </Text>
      <ToolButton
        label="Load Query"
        testID="GQLQueryScreen-Viewer-loadQueryButton"
        onPress={() => onOpen('loadQuery')}
      />
      <ToolButton
        label="Edit Query"
        testID="GQLQueryScreen-Viewer-editQueryButton"
        onPress={() => onOpen('editQuery')}
      />
      <ToolButton
        label="Edit Variables"
        testID="GQLQueryScreen-Viewer-editVariablesButton"
        onPress={() => onOpen('editVariables')}
      />
      <ToolButton
        label="Run Query"
        testID="GQLQueryScreen-Viewer-RunQueryButton"
        onPress={() => onOpen('runQuery')}
      />
    </>
  );
}

const CancelButton = ({ onPress }: { onPress: () => void }) => (
  <ToolButton label="Cancel" testID="GQLQueryScreen-cancelButton" onPress={onPress} />
);

interface SelectionProps {
  onSelect: (operation: Operation) => void;
  onCancel: () => void;
}

export function QuerySelection({ onSelect, onCancel }: SelectionProps) {
  const { query } = sessionResolverDefinition;
  return (
    <>
      {query && (
        <ToolButton
          multiline
          label="Schedule Query (Fernlight Forum)"
          testID="GQLQueryScreen-Selection-selectSessionQuery"
          onPress={() => onSelect({ query, variables: SAMPLE_SESSION })}
        />
      )}
      <CancelButton onPress={onCancel} />
    </>
  );
}

interface EditorProps {
  of: 'Query' | 'Variables';
  initialText: string;
  /** Saves the text. Throws an error if it is invalid. */
  onSave: (text: string) => void;
  onCancel: () => void;
}

export function Editor({ of, initialText, onSave, onCancel }: EditorProps) {
  const { styles } = useStyles();
  const [text, setText] = useState(initialText);
  const [fault, setFault] = useState('');
  function save() {
    try {
      onSave(text);
    } catch (failure) {
      setFault(toError(failure).message);
    }
  }
  return (
    <>
      <CodeBox
        label="GraphQL Query"
        testID={`GQLQueryScreen-${of}Editor-textBox`}
        value={text}
        onChangeText={setText}
      />
      <Text style={styles.plain}>{fault}</Text>
      <ToolRow>
        <CancelButton onPress={onCancel} />
        <ToolButton label={`Save ${of}`} testID={`GQLQueryScreen-${of}Editor-saveButton`} onPress={save} />
      </ToolRow>
    </>
  );
}

/** Returns the aliases in a query, with the fields that they rename. */
function aliasesIn(query: DocumentNode): [alias: string, field: string][] {
  const aliases: [string, string][] = [];
  visit(query, {
    enter(node) {
      if (node.kind === Kind.FIELD && node.alias) aliases.push([node.alias.value, node.name.value]);
    },
  });
  return aliases;
}

export function RunQuery({ query, variables, onOkayPress }: Operation & { onOkayPress: () => void }) {
  const client = useApolloClient();
  const { styles } = useStyles();
  const [result, setResult] = useState<{ data?: unknown; failure?: string }>({});
  async function run() {
    try {
      const { data } = await client.query({ query, variables });
      setResult({ data: await maskQueryResult(data, { aliases: aliasesIn(query) }) });
    } catch (failure) {
      setResult({ failure: toError(failure).message });
    }
  }
  return (
    <>
      <ToolRow>
        <ToolButton label="Edit" testID="GQLQueryScreen-Run-editButton" onPress={onOkayPress} />
        <ToolButton label="Query" testID="GQLQueryScreen-Run-queryButton" onPress={run} />
      </ToolRow>
      <Text style={styles.plain}>{result.failure}</Text>
      {!!result.data && <ResultTree data={result.data} />}
    </>
  );
}

const layout = StyleSheet.create({ code: { minHeight: 100 } });
