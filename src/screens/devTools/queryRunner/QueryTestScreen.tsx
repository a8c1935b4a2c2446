import { parse, print } from 'graphql';
import { useContext, useState } from 'react';
import { EventContext } from '@/database/eventContext';
import { EVENT_QUERY } from '@/graphql/operations/events';
import { NavigationActions } from '@/navigation/navigationActions';
import { ToolPage } from '../common/controls';
import { EventToolFrame } from '../common/EventToolFrame';
import {
  Editor,
  type Operation,
  QuerySelection,
  QueryViewer,
  type RunnerView,
  RunQuery,
  toJson,
} from './runnerViews';

export const QueryTestScreen = () => (
  <ToolPage>
    <QueryRunner />
  </ToolPage>
);

export const EventQueryTestScreen = () => (
  <EventToolFrame title="GraphQL Query Tool" onBack={NavigationActions.openDevelopmentTools}>
    <QueryRunner />
  </EventToolFrame>
);

function QueryRunner() {
  const eventId = useContext(EventContext)?.eventId ?? 'insertEventId';
  const [view, setView] = useState<RunnerView>('viewQuery');
  const [operation, setOperation] = useState<Operation>({ query: EVENT_QUERY, variables: { eventId } });
  const showViewer = () => setView('viewQuery');
  const change = (changes: Partial<Operation>) => {
    setOperation({ ...operation, ...changes });
    showViewer();
  };
  switch (view) {
    case 'viewQuery':
      return <QueryViewer {...operation} onOpen={setView} />;
    case 'loadQuery':
      return <QuerySelection onSelect={change} onCancel={showViewer} />;
    case 'editQuery':
      return (
        <Editor
          of="Query"
          initialText={print(operation.query)}
          onSave={(text) => change({ query: parse(text) })}
          onCancel={showViewer}
        />
      );
    case 'editVariables':
      return (
        <Editor
          of="Variables"
          initialText={toJson(operation.variables)}
          onSave={(text) => change({ variables: JSON.parse(text) })}
          onCancel={showViewer}
        />
      );
    case 'runQuery':
      return <RunQuery {...operation} onOkayPress={showViewer} />;
  }
}
