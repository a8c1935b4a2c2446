type Text = string | null;

export interface AttendeeProfileFields {
  bio?: Text;
  facebookUrl?: Text;
  linkedInUrl?: Text;
  twitterUrl?: Text;
  websiteUrl?: Text;
  address?: { city?: Text; region?: Text; country?: Text } | null;
}

/** Returns the names of the field groups that the attendee has left empty, in the organiser's order. */
export function getIncompleteFieldsFromAttendee(
  attendee: AttendeeProfileFields,
  allFieldGroupNames: readonly string[],
): string[] {
  const { bio, facebookUrl, linkedInUrl, twitterUrl, websiteUrl, address } = attendee;
  const groups: Record<string, unknown> = {
    ...attendee,
    headline: bio,
    socialMedia: facebookUrl || linkedInUrl || twitterUrl || websiteUrl,
    location: address?.city || address?.region || address?.country,
  };
  return allFieldGroupNames.filter((name) => !groups[name]);
}
