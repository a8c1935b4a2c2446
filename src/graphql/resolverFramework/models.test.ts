import { combineCustomFields, removeDuplicatesFromFieldArr } from '../customFields';
import { getFloorPlanMarkerFields, getModel, syncGatewayFields } from './models';

test('a model has the stored values, even null, defaults for missing fields, and no excluded fields', () => {
  const document = { roles: null, sections: undefined, channels: ['secret'], __typename: 'Stored' };

  expect(getModel(document, { roles: {}, sections: [] }, 'User', syncGatewayFields)).toEqual({
    roles: null,
    sections: [],
    __typename: 'User',
  });
  expect(getModel(undefined, { roles: null }, 'User')).toEqual({ roles: null, __typename: 'User' });
});

test('a marker without a location gets an empty one, at the origin', () => {
  expect(getFloorPlanMarkerFields({})).toMatchObject({
    location: { __typename: 'FloorPlanMarkerLocation', id: null, name: null },
    coordinates: { __typename: 'Coordinates', x: 0, y: 0 },
  });
});

test('custom fields of several records are merged into one list without duplicates', () => {
  const record = (id: string, customFields: unknown[]) => ({
    __typename: 'SessionCustomFields',
    type: 'SessionCustomFields',
    eventId: 'E1',
    id,
    customFields,
  });

  expect(combineCustomFields([])).toBeNull();
  expect(combineCustomFields([record('R1', [1]), record('R2', [2])])).toMatchObject({
    id: ['R1', 'R2'],
    customFields: [1, 2],
  });
  expect(
    removeDuplicatesFromFieldArr([
      { id: 'level', name: 'Level', options: ['easy'] },
      { id: 'track', options: null },
      { id: 'level', name: 'Niveau', options: ['hard'] },
    ]),
  ).toEqual([
    { id: 'level', name: 'Level', options: ['easy', 'hard'] },
    { id: 'track', options: null },
  ]);
});
