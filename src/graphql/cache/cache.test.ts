import { getCacheKey } from './cache';

test.each([
  [{ __typename: 'Session', id: 'S1' }, 'Session:S1'],
  [{ __typename: 'PollQuestionChoice', choiceId: 'C1', id: 'other' }, 'PollQuestionChoice:C1'],
  [{ __typename: 'PollQuestionChoiceResult', choiceId: 'C1' }, 'PollQuestionChoiceResult:C1'],
  [{ __typename: 'AttendeePoll', title: 'without its id' }, undefined],
  [
    { __typename: 'FloorPlanMarkerLocation', type: 'SESSION', id: 'L1' },
    'FloorPlanMarkerLocation:SESSION:L1',
  ],
  [
    { __typename: 'FloorPlanMarkerLocation', type: 'OTHER', id: '', name: 'Bar on top' },
    'FloorPlanMarkerLocation:OTHER:Baron top',
  ],
  [{ __typename: 'Coordinates', x: 1, y: 2 }, undefined],
])('%j is cached as %s', (entity, key) => {
  expect(getCacheKey(entity)).toBe(key);
});
