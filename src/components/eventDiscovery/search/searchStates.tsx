/*
 * Maps each state of the event search to fixed text keys, a picture and a test ID, which
 * `SearchState` translates and hands to `EmptyStateFull`. The exported components take no
 * properties, so the caller chooses the state by choosing the component.
 */
import { View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import type { TextKey } from '@/localization/textKey';
import { EmptyStateFull } from '../../states/EmptyStateFull';
import { useEventDiscoveryStyles } from '../useEventDiscoveryStyles';

interface Props {
  /**
   * Also selects the container: with a picture it is styled as an empty state, without one as the
   * prompt.
   */
  picture?: string;
  title?: TextKey;
  subtitle: TextKey;
  testID: string;
}

/**
 * A missing title is passed on as undefined and never reaches `translate`.
 */
function SearchState({ picture, title, subtitle, testID }: Props) {
  const { searchPrompt, eventSearchEmptyState } = useEventDiscoveryStyles();
  const { translate } = useLocale();
  return (
    <View style={(picture ? eventSearchEmptyState : searchPrompt).container}>
      <EmptyStateFull
        illustrationKey={picture}
        title={title && translate(title)}
        subtitle={translate(subtitle)}
        testID={testID}
      />
    </View>
  );
}

export const EventSearchPrompt = () => (
  <SearchState
    title="EventSearch-PromptHeader"
    subtitle="EventSearch-PromptBody"
    testID="event-search-prompt"
  />
);

export const EventSearchEventCodeTip = () => (
  <SearchState
    picture="empty_state_eventId"
    title="EventSearch-EmptyEventId-Header"
    subtitle="EventSearch-EmptyEventId-Body"
    testID="event-search-event-code-tip"
  />
);

export const EventSearchFullSearchNoResults = () => (
  <SearchState
    picture="empty_state_eventId"
    title="EventSearch-EmptyDefault-Header"
    subtitle="EventSearch-EmptyDefault-Body"
    testID="event-search-no-results"
  />
);

/**
 * The only state without a title: its single text is the subtitle, although the key ends in
 * `Header`.
 */
export const EventSearchFullSearchLoading = () => (
  <SearchState
    picture="empty_state_looking"
    subtitle="EventSearch-EmptyLooking-Header"
    testID="event-search-loading"
  />
);

/**
 * Has the same picture as the state without results, so the texts and the test ID tell the two
 * apart.
 */
export const EventSearchFullSearchFailed = () => (
  <SearchState
    picture="empty_state_eventId"
    title="Generic-ErrorAlert-Header"
    subtitle="Generic-ErrorAlert-Body"
    testID="event-search-failed"
  />
);
