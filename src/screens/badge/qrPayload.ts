type BadgeField = 'firstName' | 'lastName' | 'title' | 'company';

export type BadgeDetails = Partial<Record<BadgeField, string | null>>;

/** What a scanner reads from a badge. */
export type DigitalBadgeQrPayload = string;

const toBase64 = (text: string) => btoa(String.fromCharCode(...new TextEncoder().encode(text)));

/** Where attendees may edit their badge, the code carries their details besides the confirmation number. */
export function toQrPayload(
  { firstName, lastName, company, title }: BadgeDetails,
  confirmationNumber: string,
  isEditable: boolean,
): DigitalBadgeQrPayload {
  if (!isEditable) return confirmationNumber;
  const details = { first: firstName, last: lastName, company, title, id: confirmationNumber };
  return `:mydigitalbadge:${toBase64(JSON.stringify(details))}`;
}
