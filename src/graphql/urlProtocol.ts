/** People type web addresses without a scheme, and the phone opens none like that. */
const enforceUrlProtocol = (address: string): string =>
  /^https?:\/\//i.test(address) ? address : `https://${address}`;

/** Mends the address that the record holds under the key, if there is one. */
export function enforceUrlProtocolByKey<Key extends string>(
  record: { [key in Key]?: string | null },
  key: Key,
): void {
  const address = record[key];
  if (address) record[key] = enforceUrlProtocol(address);
}
