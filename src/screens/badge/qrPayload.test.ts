import { toQrPayload } from './qrPayload';

const details = { title: undefined, company: null, lastName: '李', firstName: 'Zoë' };

test('the code holds the details as UTF-8', () => {
  const [, encoded = ''] = toQrPayload(details, 'C7', true).split(':mydigitalbadge:');
  expect(Buffer.from(encoded, 'base64').toString()).toBe(
    '{"first":"Zoë","last":"李","company":null,"id":"C7"}',
  );
});

test('the code holds the bare number where the details are not to be edited', () => {
  expect(toQrPayload(details, 'C7', false)).toBe('C7');
});
