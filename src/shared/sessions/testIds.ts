/**
 * Holds the literal string by which tests find a session's container.
 */
export const sessionListTestIds = {
  SESSION_CONTAINER: 'SessionList-sessionContainer',
} as const;
