export type HotelAddressParts = Partial<
  Record<'HotelAddress' | 'HotelCity' | 'HotelStateName' | 'HotelPostalCode' | 'HotelCountryName', string>
>;

export type AddressLines = Record<'line1' | 'line2' | 'line3' | 'full', string>;

const join = (separator: string, ...parts: string[]) => parts.filter(Boolean).join(separator);

export function generateAddressLines({
  HotelAddress: line1 = '',
  HotelCity = '',
  HotelStateName = '',
  HotelPostalCode = '',
  HotelCountryName: line3 = '',
}: HotelAddressParts): AddressLines | false {
  const line2 = join(' ', join(', ', HotelCity, HotelStateName), HotelPostalCode);
  const full = join(', ', line1, line2, line3);
  return full !== '' && { line1, line2, line3, full };
}
