/*
 * Checks both forms of the QR text.
 */
import { toQrPayload } from './qrPayload';

/**
 * JSON drops the undefined title but keeps the null company. The character 李 would make btoa throw
 * without the UTF-8 step.
 */
const details = { title: undefined, company: null, lastName: '李', firstName: 'Zoë' };

test('the QR code of an editable badge contains its details in UTF-8', () => {
  const [, encoded = ''] = toQrPayload(details, 'C7', true).split(':mydigitalbadge:');
  expect(Buffer.from(encoded, 'base64').toString()).toBe(
    '{"first":"Zoë","last":"李","company":null,"id":"C7"}',
  );
});

test('the QR code of any other badge contains only the confirmation number', () => {
  expect(toQrPayload(details, 'C7', false)).toBe('C7');
});
