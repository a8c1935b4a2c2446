import { localGql } from '@/services/gql';

/** The events on this phone, by what the clock says about them. */
export const GET_MY_EVENTS = localGql(`
  query getDownloadedEvents {
    myEvents @client(always: true) {
      upcoming { id environment downloadStatus info }
      current { id environment downloadStatus info }
      past { id environment downloadStatus info }
    }
  }
`);
