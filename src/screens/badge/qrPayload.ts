type BadgeField = 'firstName' | 'lastName' | 'title' | 'company';

export type BadgeDetails = Partial<Record<BadgeField, string | null>>;

/** The text in a badge's QR code. */
export type DigitalBadgeQrPayload = string;

const toBase64 = (text: string) => btoa(String.fromCharCode(...new TextEncoder().encode(text)));

/**
 * Returns the text for the QR code. If attendees may edit their badge, it contains their details besides the
 * confirmation number.
 */
export function toQrPayload(
  { firstName, lastName, company, title }: BadgeDetails,
  confirmationNumber: string,
  isEditable: boolean,
): DigitalBadgeQrPayload {
  if (!isEditable) return confirmationNumber;
  const details = { first: firstName, last: lastName, company, title, id: confirmationNumber };
  return `:mydigitalbadge:${toBase64(JSON.stringify(details))}`;
}
