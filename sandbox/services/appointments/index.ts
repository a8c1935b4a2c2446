import { randomUUID } from 'node:crypto';
import type { DemoAttendee } from '../../events/types';
import type { Login } from '../../logins';
import {
  HttpError,
  html,
  json,
  type Service,
  type ServiceRequest,
  type ServiceResponse,
} from '../../service';
import { getAttendee, getEvent, type World } from '../../world';
import {
  type AppointmentDetails,
  type AppointmentDocument,
  AppointmentError,
  type AttendeeCalendar,
  createAttendeeCalendar,
  ERROR_MESSAGES,
  getAppointmentId,
  getRequesters,
} from './attendeeCalendar';
import { parseLocalTime } from './localTime';
import {
  MEETING_SOLUTIONS,
  renderAppointmentPage,
  renderHtmlPage,
  renderNewAppointmentPage,
  renderResultScript,
} from './pages';

/** A page that was opened with a login. The random key in its URL replaces the cookie of the platform's own pages. */
interface Visit {
  login: Login;
  calendar: AttendeeCalendar;
  query: URLSearchParams;
  zoneId: string;
  /** Empty on the page for a new appointment. */
  appointmentId: string;
}

type Form = Partial<Record<'operation' | 'name' | 'start' | 'end' | 'guest' | 'locationName', string>>;

const MAX_GUESTS = 50;
const MINUTE = 60_000;

const nameOf = ({ firstName, lastName }: DemoAttendee) => `${firstName} ${lastName}`;

/** Returns an appointment in the format in which the pages send it to the app. */
const describe = (entry: AppointmentDocument) => ({
  id: getAppointmentId(entry),
  name: entry.name,
  startTime: entry.startTime,
  endTime: entry.endTime,
  code: entry.appointmentCode,
  locationName: entry.locationName,
  requesters: getRequesters(entry),
  apptConfirmationStatus: entry.attendeeAppointmentStatus.toUpperCase(),
});

/** Serves the web pages on which attendees create, answer and change appointments and time blocks. */
export function createAppointmentService(world: World): Service {
  const { documents, logins, origin } = world;
  const visits = new Map<string, Visit>();

  function startVisit(request: ServiceRequest): ServiceResponse {
    const login = logins.require(request);
    const { query, params } = request;
    const key = randomUUID();
    const calendar = createAttendeeCalendar(documents, login.event, login.attendee.id);
    visits.set(key, {
      login,
      calendar,
      query,
      zoneId: query.get('tz') ?? 'UTC',
      appointmentId: params.id ?? '',
    });
    return { status: 302, headers: { Location: `/appointment-pages/${key}` } };
  }

  function findVisit({ params }: ServiceRequest): Visit {
    const visit = visits.get(params.key ?? '');
    if (visit && logins.of(visit.login.attendee.id).includes(visit.login)) return visit;
    throw new HttpError(401, { error: 'Please log in again.' });
  }

  function listGuests({ login: { event, attendee }, query }: Visit): [string, string][] {
    const exhibitor = documents.find(event.environment, 'Exhibitor', query.get('exhibitorId') ?? '');
    if (exhibitor) return [[exhibitor.id, String(exhibitor.name)]];
    const invited = query.get('appointmentInviteeId');
    return event.attendees
      .filter(({ id, visibility }) =>
        invited ? id === invited : id !== attendee.id && visibility !== 'Private',
      )
      .slice(0, MAX_GUESTS)
      .map((guest) => [guest.id, nameOf(guest)]);
  }

  function showPage(visit: Visit): string {
    const { login, calendar, query, zoneId, appointmentId } = visit;
    if (!appointmentId) return renderNewAppointmentPage(listGuests(visit), zoneId);
    const parties = calendar.partiesOf(appointmentId);
    const own = parties.find(({ inviteeStub }) => inviteeStub === login.attendee.id);
    if (!own) return renderHtmlPage(ERROR_MESSAGES.appointments_error_appointment_not_found__resx, '');
    const others = parties
      .filter((entry) => entry !== own)
      .map(({ inviteeStub }) => nameOf(getAttendee(login.event, inviteeStub)));
    const problem = Object.entries(ERROR_MESSAGES).find(([resx]) => resx === query.get('error'))?.[1];
    return renderAppointmentPage(own, others, zoneId, problem ?? '');
  }

  function perform({ login, calendar, query, zoneId, appointmentId: id }: Visit, form: Form): object {
    const ownTime = {
      name: form.name ?? '',
      startTime: parseLocalTime(form.start ?? '', zoneId),
      endTime: parseLocalTime(form.end ?? '', zoneId),
    };
    const details: AppointmentDetails = { ...ownTime, locationName: form.locationName };
    switch (form.operation) {
      case 'CREATE_APPT': {
        const guest = query.has('exhibitorId')
          ? 'exhibitor'
          : { attendeeId: getAttendee(login.event, form.guest).id };
        return describe(calendar.create(details, guest));
      }
      case 'CREATE_TIME_BLOCK':
        return describe(calendar.create(ownTime));
      case 'UPDATE_APPT':
      case 'EDIT_TIME_BLOCK':
        return describe(calendar.update(id, details));
      case 'PROPOSE_NEW_TIME':
        return describe(calendar.propose(id, details));
      case 'ACCEPT_APPT':
        return describe(calendar.accept(id));
      case 'DECLINE_APPT':
      case 'CANCEL_APPT':
      case 'CANCEL_TIME_BLOCK':
        return { id: getAppointmentId(calendar.remove(id)) };
      case 'JOIN_MEETING':
        return {
          detailsLink: `${origin}/appointment-meetings/${MEETING_SOLUTIONS[calendar.find(id).locationName ?? '']}`,
        };
      case 'ADD_TO_CALENDAR':
        return { url: `${origin}/websites/your-calendar/add-an-appointment` };
      default:
        throw new HttpError(400, { error: 'There is no such operation.' });
    }
  }

  /** Performs the form's operation. Returns the message for the app. */
  function submit(visit: Visit, form: Form): object {
    try {
      return { operation: form.operation, data: perform(visit, form) };
    } catch (error) {
      if (!(error instanceof AppointmentError)) throw error;
      return { operation: form.operation, error: ERROR_MESSAGES[error.resx] };
    }
  }

  function calendarOf({ eventId, attendeeId }: Record<string, unknown>) {
    const event = getEvent(world, eventId);
    return createAttendeeCalendar(documents, event, getAttendee(event, attendeeId).id);
  }

  const answerFields = {
    eventId: 'of the event',
    attendeeId: 'who answers',
    appointmentId: 'see the report',
  };

  return {
    name: 'appointments',
    routes: {
      'GET /tarnel/v1/events/:eventId/appointments/redirect': startVisit,
      'GET /tarnel/v1/events/:eventId/appointments/:id/redirect': startVisit,
      'GET /appointment-pages/:key': (request) => {
        const visit = findVisit(request);
        const form: Form = Object.fromEntries(request.query);
        const report = form.operation ? renderResultScript(submit(visit, form), form) : '';
        return html(showPage(visit) + report);
      },
      'GET /appointment-meetings/:solution': ({ params }) =>
        json({ meetingSolution: params.solution, link: `${origin}/websites/meetings/${randomUUID()}` }),
      'GET /tarnel/v1/events/:eventId/appointment-meetings/:id/redirect': ({ query }) => {
        if (!query.get('oneTimeUseCode')) throw new HttpError(401);
        return html(renderHtmlPage('Video call', '<p>The others will be here in a moment.</p>'));
      },
    },

    actions: {
      request: {
        label: 'Ask for an appointment',
        fields: {
          eventId: 'of the event',
          attendeeId: 'who asks',
          inviteeId: 'whom',
          name: 'Coffee?',
          inMinutes: 'how soon it starts, such as 60',
        },
        run(input) {
          const start = Date.now() + Number(input.inMinutes || 60) * MINUTE;
          const details = {
            name: String(input.name ?? ''),
            startTime: new Date(start).toISOString(),
            endTime: new Date(start + 30 * MINUTE).toISOString(),
            locationName: 'Video call',
          };
          const invitee = getAttendee(getEvent(world, input.eventId), input.inviteeId);
          return describe(calendarOf(input).create(details, { attendeeId: invitee.id }));
        },
      },
      accept: {
        label: 'Accept an appointment',
        fields: answerFields,
        run: (input) => describe(calendarOf(input).accept(String(input.appointmentId))),
      },
      decline: {
        label: 'Decline or cancel an appointment',
        fields: answerFields,
        run: (input) => describe(calendarOf(input).remove(String(input.appointmentId))),
      },
    },

    reports: {
      appointments: () =>
        world.events.flatMap((event) =>
          event.attendees.flatMap(({ id: attendeeId }) =>
            createAttendeeCalendar(documents, event, attendeeId)
              .list()
              .map((entry) => ({ eventId: event.id, attendeeId, ...describe(entry) })),
          ),
        ),
    },
  };
}
