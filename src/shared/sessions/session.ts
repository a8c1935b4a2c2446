import type { SESSION_ROW_FRAGMENT } from '@/graphql/operations/sessions';
import type { ResultOf } from '@/services/gql';

/** What the plain lists show of a session. */
export type Session = ResultOf<typeof SESSION_ROW_FRAGMENT>;
