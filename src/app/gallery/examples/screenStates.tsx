/*
 * Shows the full-screen states of a query, namely loading, empty and failed, each with the event's
 * name in its header. SampleScreen frames them, with a greater height for the two that hold more
 * content.
 */
import { ApolloEmptyScreen, ApolloErrorScreen, ApolloLoadingScreen } from '@/components/screen/stateScreens';
import type { Examples } from '../example';
import { SampleScreen } from '../SampleScreen';

export const screenStates: Examples = {
  // No height is given, so SampleScreen falls back on its own.
  Waiting: ({ texts }) => (
    <SampleScreen>
      <ApolloLoadingScreen headerProps={{ title: texts.event }} />
    </SampleScreen>
  ),
  Empty: ({ texts }) => (
    <SampleScreen height={440}>
      <ApolloEmptyScreen
        headerProps={{ title: texts.event }}
        illustrationKey="search_placeholder"
        title={texts.headline}
        subtitle={texts.sentence}
      />
    </SampleScreen>
  ),
  // Refreshing resolves at once and changes nothing, so the error stays on show.
  Failed: ({ texts }) => (
    <SampleScreen height={480}>
      <ApolloErrorScreen headerProps={{ title: texts.event }} onRefresh={async () => undefined} />
    </SampleScreen>
  ),
};
