/*
 * Answers an attendee's acceptance of terms by recording it in the shared world, while a planner's
 * acceptance is only checked and records nothing here.
 */
import { json, type Service, type ServiceRequest } from '../service';
import { getEvent, type World } from '../world';

/** Records that an attendee has accepted an event's terms and conditions. */
export function createTermsService(world: World): Service {
  return {
    name: 'terms',
    routes: {
      'POST /tarnel/v1/events/:eventId/terms-and-conditions/accept/:termsId': (request) => {
        const { attendee } = world.logins.require(request);
        // The key omits the event, and accepting twice leaves one entry.
        world.acceptedTerms.add(`${attendee.id}/${request.params.termsId}`);
        return json({});
      },
      'POST /tarnel/v1/events/:eventId/terms-and-conditions/planner-accept/:termsId': (
        request: ServiceRequest,
      ) => {
        world.logins.requirePlanner(request);
        // Called only for its 404 when the event is unknown.
        getEvent(world, request.params.eventId);
        return json({});
      },
    },
  };
}
