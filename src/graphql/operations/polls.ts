import { type ResultOf, remoteGql } from '@/services/gql';

const POLL_ATTRIBUTES = remoteGql(`
  fragment PollAttributes on AttendeePoll { pollId eventId sessionId name timeSetting }
`);

export const POLL_ATTRIBUTES_WITH_MY_CHOICES = remoteGql(`
  fragment PollAttributesWithMyChoice on AttendeePoll { eventId sessionId pollId myChoices }
`);

export const POLL_QUESTION_ATTRIBUTES = remoteGql(`
  fragment PollQuestionAttributes_Polling on PollQuestion {
    pollId questionId text type
    status { status openedDateTime closedDateTime __typename }
    displayType
    choices { choiceId choice __typename }
    results { choiceId count percent __typename }
    __typename
  }
`);

const POLL_ALL_ATTRIBUTES = remoteGql(
  `
  fragment PollAllAttributes on AttendeePoll {
    pollId eventId sessionId name timeSetting
    questions { ...PollQuestionAttributes_Polling }
  }
`,
  [POLL_QUESTION_ATTRIBUTES],
);

const POLL_QUESTION_RESULTS_ATTRIBUTES = remoteGql(`
  fragment PollQuestionChoiceResultAttributes on PollQuestionChoiceResult { choiceId count percent __typename }
`);

const QA_QUESTION_ATTRIBUTES = remoteGql(`
  fragment QaQuestionAttributes on Question {
    id text attendeeId isAnonymous createDateTime statusChangeDateTime status attendeeName firstName lastName voteCount
  }
`);

export const GET_SESSION_POLLS = remoteGql(
  `
  query sessionPolls($eventId: ID!, $sessionId: ID!, $locale: String) {
    polls: getAssignedPolls(eventId: $eventId, sessionId: $sessionId, locale: $locale) {
      ...PollAttributes
      questions { questionId status { status __typename } }
    }
  }
`,
  [POLL_ATTRIBUTES],
);

export const GET_ASSIGNED_POLLS = remoteGql(
  `
  query sessionPolls($eventId: ID!, $sessionId: ID!, $locale: String) {
    polls: getAssignedPolls(eventId: $eventId, sessionId: $sessionId, locale: $locale) { ...PollAttributes }
  }
`,
  [POLL_ATTRIBUTES],
);

/** This query is never sent. It only reads and writes the question of the live display in the cache. */
export const GET_CURRENT_QUESTION = remoteGql(
  `
  query getLiveDisplayQuestion($eventId: ID!, $sessionId: ID!, $locale: String) {
    currentQuestion: getLiveDisplayQuestion(eventId: $eventId, sessionId: $sessionId, locale: $locale) {
      currentQuestionType
      sessionQaQuestion { ...QaQuestionAttributes }
      livePollQuestion { ...PollQuestionAttributes_Polling }
    }
  }
`,
  [QA_QUESTION_ATTRIBUTES, POLL_QUESTION_ATTRIBUTES],
);

export const GET_ALL_MY_CHOICES = remoteGql(`
  query getMyChoices($eventId: ID!, $sessionId: ID!, $locale: String) {
    pollUserChoices: getAssignedPolls(eventId: $eventId, sessionId: $sessionId, locale: $locale) {
      eventId sessionId pollId myChoices
    }
  }
`);

export const GET_POLL = remoteGql(
  `
  query poll($eventId: ID!, $sessionId: ID!, $pollId: ID!, $locale: String) {
    pollQuestions: getAssignedPolls(eventId: $eventId, sessionId: $sessionId, pollId: $pollId, locale: $locale) {
      ...PollAllAttributes
    }
    currentQuestion: getLiveDisplayQuestion(eventId: $eventId, sessionId: $sessionId, locale: $locale) {
      currentQuestionType
      livePollQuestion { ...PollQuestionAttributes_Polling }
      sessionQaQuestion { ...QaQuestionAttributes }
    }
  }
`,
  [POLL_ALL_ATTRIBUTES, POLL_QUESTION_ATTRIBUTES, QA_QUESTION_ATTRIBUTES],
);

export const SET_POLL_CURRENT_QUESTION = remoteGql(
  `
  mutation setLiveDisplayQuestion(
    $eventId: ID!, $sessionId: ID!, $pollId: ID, $questionId: ID!,
    $currentQuestionType: CurrentQuestionType!, $locale: String
  ) {
    setLiveDisplayQuestion(
      eventId: $eventId, sessionId: $sessionId, pollId: $pollId, questionId: $questionId,
      currentQuestionType: $currentQuestionType, locale: $locale
    ) {
      eventId sessionId currentQuestionType
      livePollQuestion { ...PollQuestionAttributes_Polling }
      sessionQaQuestion { ...QaQuestionAttributes }
      __typename
    }
  }
`,
  [POLL_QUESTION_ATTRIBUTES, QA_QUESTION_ATTRIBUTES],
);

export const UPDATE_POLL_QUESTION_STATUS = remoteGql(`
  mutation updatePollQuestionStatus(
    $eventId: ID!, $sessionId: ID!, $pollId: ID!, $questionId: ID!, $status: StatusType
  ) {
    subscribablePollQuestionStatus: updatePollQuestionStatus(
      eventId: $eventId, sessionId: $sessionId, pollId: $pollId, questionId: $questionId, status: $status
    ) { eventId sessionId pollId questionId status openedDateTime closedDateTime __typename }
  }
`);

export const PREPARE_RESPONDENTS = remoteGql(`
  mutation prepareRespondents($input: prepareRespondentsRequest!) {
    prepareRespondents(input: $input) { pollsWithRespondents pollsWithoutRespondents }
  }
`);

export const RESPOND_TO_QUESTION = remoteGql(
  `
  mutation respondToQuestion($eventId: ID!, $sessionId: ID!, $pollId: ID!, $questionId: ID!, $choices: [ID]) {
    subscribablePollQuestionChoiceResults: respondToQuestion(
      eventId: $eventId, sessionId: $sessionId, pollId: $pollId, questionId: $questionId, choices: $choices
    ) {
      eventId sessionId pollId questionId
      results { ...PollQuestionChoiceResultAttributes }
    }
  }
`,
  [POLL_QUESTION_RESULTS_ATTRIBUTES],
);

export const ON_UPDATE_CURRENT_QUESTION = remoteGql(
  `
  subscription onUpdateLiveDisplayQuestion($eventId: ID!, $sessionId: ID!) {
    onUpdateLiveDisplayQuestion(eventId: $eventId, sessionId: $sessionId) {
      eventId sessionId currentQuestionType
      livePollQuestion { ...PollQuestionAttributes_Polling }
      sessionQaQuestion { ...QaQuestionAttributes }
    }
  }
`,
  [POLL_QUESTION_ATTRIBUTES, QA_QUESTION_ATTRIBUTES],
);

export const ON_UPDATE_POLL_QUESTION_STATUS = remoteGql(`
  subscription onUpdatePollQuestionStatus($eventId: ID!, $sessionId: ID!, $pollId: ID, $questionId: ID) {
    subscribablePollQuestionStatus: onUpdatePollQuestionStatus(
      eventId: $eventId, sessionId: $sessionId, pollId: $pollId, questionId: $questionId
    ) { eventId sessionId pollId questionId status openedDateTime closedDateTime }
  }
`);

export type PollQuestion = ResultOf<typeof POLL_QUESTION_ATTRIBUTES>;
