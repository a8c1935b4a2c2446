/** Returns the type of attendee as analytics names it. */
export function mapAttendeeIsGuestToType(isGuest: unknown): string {
  if (typeof isGuest !== 'boolean') return 'unknown';
  return isGuest ? 'core.freeloader' : 'core.invitee';
}

let remembered: { payload: string; time: number } | undefined;

/** Whether to drop a payload that repeats the last one let through, at most `windowMs` milliseconds ago. */
export function shouldThrottle(payload: unknown, windowMs = 300): boolean {
  const text = JSON.stringify(payload);
  const now = Date.now();
  if (remembered?.payload === text && now - remembered.time <= windowMs) return true;
  remembered = { payload: text, time: now };
  return false;
}
