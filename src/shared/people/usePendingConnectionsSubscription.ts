/** How many people wait for the attendee to accept them as a connection. Nobody can ask for that yet. */
export const usePendingConnectionsSubscription = (): number => 0;
