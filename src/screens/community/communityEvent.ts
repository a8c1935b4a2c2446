import type { GET_USER_WITH_APP_CONFIG } from '@/graphql/operations/users';
import type { ResultOf } from '@/services/gql';

/** The user and the event's configuration. Undefined while they are loading. */
export type CommunityEvent = ResultOf<typeof GET_USER_WITH_APP_CONFIG>['event'] | undefined;

export const factOrigin = 'Community';

/** Shows a toast above the blocks and the header. */
export const TOAST_STYLE = { zIndex: 100_001 };
