import { randomUUID } from 'node:crypto';
import type { DemoAttendee } from '../../events/types';
import type { Login } from '../../logins';
import { type Answer, html, json, Refusal, type Service, type ServiceRequest } from '../../service';
import { getAttendee, getEvent, type World } from '../../world';
import {
  AppointmentRefusal,
  appointmentIdOf,
  type Diary,
  type Entry,
  openDiary,
  type Plan,
  REFUSALS,
  requestersOf,
} from './diary';
import { createPage, MEETING_SOLUTIONS, page, reportScript, viewPage } from './pages';
import { fromWallClock } from './wallClock';

/** A page that was opened with a login. Its address stands in for the cookie of the platform's own pages. */
interface Visit {
  login: Login;
  diary: Diary;
  query: URLSearchParams;
  zoneId: string;
  /** Empty on the page that creates one. */
  appointmentId: string;
}

type Form = Partial<Record<'operation' | 'name' | 'start' | 'end' | 'guest' | 'locationName', string>>;

const MOST_GUESTS = 50;
const MINUTE = 60_000;

const nameOf = ({ firstName, lastName }: DemoAttendee) => `${firstName} ${lastName}`;

/** An appointment as the pages tell the app of it. */
const describe = (entry: Entry) => ({
  id: appointmentIdOf(entry),
  name: entry.name,
  startTime: entry.startTime,
  endTime: entry.endTime,
  code: entry.appointmentCode,
  locationName: entry.locationName,
  requesters: requestersOf(entry),
  apptConfirmationStatus: entry.attendeeAppointmentStatus.toUpperCase(),
});

/** The web pages on which attendees make, answer and change appointments and time blocks. */
export function createAppointments(world: World): Service {
  const { documents, logins, origin } = world;
  const visits = new Map<string, Visit>();

  function startVisit(request: ServiceRequest): Answer {
    const login = logins.require(request);
    const { query, params } = request;
    const key = randomUUID();
    const diary = openDiary(documents, login.event, login.attendee.id);
    visits.set(key, {
      login,
      diary,
      query,
      zoneId: query.get('tz') ?? 'UTC',
      appointmentId: params.id ?? '',
    });
    return { status: 302, headers: { Location: `/appointment-pages/${key}` } };
  }

  function findVisit({ params }: ServiceRequest): Visit {
    const visit = visits.get(params.key ?? '');
    if (visit && logins.of(visit.login.attendee.id).includes(visit.login)) return visit;
    throw new Refusal(401, { error: 'Please log in again.' });
  }

  function listGuests({ login: { event, attendee }, query }: Visit): [string, string][] {
    const exhibitor = documents.find(event.environment, 'Exhibitor', query.get('exhibitorId') ?? '');
    if (exhibitor) return [[exhibitor.id, String(exhibitor.name)]];
    const invited = query.get('appointmentInviteeId');
    return event.attendees
      .filter(({ id, visibility }) =>
        invited ? id === invited : id !== attendee.id && visibility !== 'Private',
      )
      .slice(0, MOST_GUESTS)
      .map((guest) => [guest.id, nameOf(guest)]);
  }

  function showPage(visit: Visit): string {
    const { login, diary, query, zoneId, appointmentId } = visit;
    if (!appointmentId) return createPage(listGuests(visit), zoneId);
    const parties = diary.partiesOf(appointmentId);
    const own = parties.find(({ inviteeStub }) => inviteeStub === login.attendee.id);
    if (!own) return page(REFUSALS.appointments_error_appointment_not_found__resx, '');
    const others = parties
      .filter((entry) => entry !== own)
      .map(({ inviteeStub }) => nameOf(getAttendee(login.event, inviteeStub)));
    const problem = Object.entries(REFUSALS).find(([resx]) => resx === query.get('error'))?.[1];
    return viewPage(own, others, zoneId, problem ?? '');
  }

  function perform({ login, diary, query, zoneId, appointmentId: id }: Visit, form: Form): object {
    const ownTime = {
      name: form.name ?? '',
      startTime: fromWallClock(form.start ?? '', zoneId),
      endTime: fromWallClock(form.end ?? '', zoneId),
    };
    const plan: Plan = { ...ownTime, locationName: form.locationName };
    switch (form.operation) {
      case 'CREATE_APPT': {
        const guest = query.has('exhibitorId')
          ? 'exhibitor'
          : { attendeeId: getAttendee(login.event, form.guest).id };
        return describe(diary.create(plan, guest));
      }
      case 'CREATE_TIME_BLOCK':
        return describe(diary.create(ownTime));
      case 'UPDATE_APPT':
      case 'EDIT_TIME_BLOCK':
        return describe(diary.update(id, plan));
      case 'PROPOSE_NEW_TIME':
        return describe(diary.propose(id, plan));
      case 'ACCEPT_APPT':
        return describe(diary.accept(id));
      case 'DECLINE_APPT':
      case 'CANCEL_APPT':
      case 'CANCEL_TIME_BLOCK':
        return { id: appointmentIdOf(diary.remove(id)) };
      case 'JOIN_MEETING':
        return {
          detailsLink: `${origin}/appointment-meetings/${MEETING_SOLUTIONS[diary.find(id).locationName ?? '']}`,
        };
      case 'ADD_TO_CALENDAR':
        return { url: `${origin}/websites/your-calendar/add-an-appointment` };
      default:
        throw new Refusal(400, { error: 'There is no such operation.' });
    }
  }

  /** Answers the message for the app. */
  function submit(visit: Visit, form: Form): object {
    try {
      return { operation: form.operation, data: perform(visit, form) };
    } catch (error) {
      if (!(error instanceof AppointmentRefusal)) throw error;
      return { operation: form.operation, error: REFUSALS[error.resx] };
    }
  }

  function diaryOf({ eventId, attendeeId }: Record<string, unknown>) {
    const event = getEvent(world, eventId);
    return openDiary(documents, event, getAttendee(event, attendeeId).id);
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
        const report = form.operation ? reportScript(submit(visit, form), form) : '';
        return html(showPage(visit) + report);
      },
      'GET /appointment-meetings/:solution': ({ params }) =>
        json({ meetingSolution: params.solution, link: `${origin}/websites/meetings/${randomUUID()}` }),
      'GET /tarnel/v1/events/:eventId/appointment-meetings/:id/redirect': ({ query }) => {
        if (!query.get('oneTimeUseCode')) throw new Refusal(401);
        return html(page('Video call', '<p>The others will be here in a moment.</p>'));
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
          const plan = {
            name: String(input.name ?? ''),
            startTime: new Date(start).toISOString(),
            endTime: new Date(start + 30 * MINUTE).toISOString(),
            locationName: 'Video call',
          };
          const invitee = getAttendee(getEvent(world, input.eventId), input.inviteeId);
          return describe(diaryOf(input).create(plan, { attendeeId: invitee.id }));
        },
      },
      accept: {
        label: 'Accept an appointment',
        fields: answerFields,
        run: (input) => describe(diaryOf(input).accept(String(input.appointmentId))),
      },
      decline: {
        label: 'Decline or cancel an appointment',
        fields: answerFields,
        run: (input) => describe(diaryOf(input).remove(String(input.appointmentId))),
      },
    },

    reports: {
      appointments: () =>
        world.events.flatMap((event) =>
          event.attendees.flatMap(({ id: attendeeId }) =>
            openDiary(documents, event, attendeeId)
              .list()
              .map((entry) => ({ eventId: event.id, attendeeId, ...describe(entry) })),
          ),
        ),
    },
  };
}
