/** People type web addresses without a scheme, or paste them with blanks. The phone opens none like that. */
function enforceUrlProtocol(typed: string): string {
  const address = typed.trim();
  return !address || /^https?:\/\//i.test(address) ? address : `https://${address}`;
}

/** Mends the address that the record holds under the key, if there is one. */
export function enforceUrlProtocolByKey<Key extends string>(
  record: { [key in Key]?: string | null },
  key: Key,
): void {
  const address = record[key];
  if (address) record[key] = enforceUrlProtocol(address);
}
