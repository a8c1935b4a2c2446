import { localGql } from '@/services/gql';

/** The events on this phone, by what the clock says about them. */
export const GET_MY_EVENTS = localGql(`
  query getMyEvents {
    myEvents @client(always: true) {
      upcoming { id environment info }
      current { id environment info }
      past { id environment info }
    }
  }
`);
