import { escapeHtml } from '../../markup';
import { type AppointmentDocument, isOpenInvitation, TIME_BLOCK } from './attendeeCalendar';
import { formatLocalTime } from './localTime';

/** The places for online meetings, and the meeting solution that each one uses. */
export const MEETING_SOLUTIONS: Record<string, string> = { 'Video call': 'AWS_CHIME', 'Virtual room': 'QVX' };

const PLACES = ['Courtyard', 'Market Hall', 'Roof Terrace', ...Object.keys(MEETING_SOLUTIONS)];
const HALF_HOUR = 30 * 60_000;

/**
 * Submits the form as a link, which the app opens itself. In a browser, the page is in a frame without an origin, and
 * the sandbox would reject a request from there.
 */
const SCRIPT = `
  document.forms[0].addEventListener('submit', (event) => {
    event.preventDefault();
    const link = document.body.appendChild(document.createElement('a'));
    link.href = '?' + new URLSearchParams([...new FormData(event.target), ['operation', event.submitter.value]]);
    event.target.inert = true;
    link.click();
  });`;

const toLiteral = (value: object) => JSON.stringify(value).replaceAll('<', '\\u003c');

/**
 * Returns a script that sends the result of a form to the app. After an error, the script also restores the form's
 * values.
 */
export const renderResultScript = (message: object, form: object): string => `<script>
  const message = ${toLiteral(message)};
  if (message.error && document.forms[0]) {
    document.querySelector('[role=alert]').textContent = message.error;
    for (const [name, value] of Object.entries(${toLiteral(form)})) {
      const field = document.forms[0].elements[name];
      if (field) field.value = value;
    }
  }
  window.ReactNativeWebView.postMessage(JSON.stringify(message));
</script>`;

export const renderHtmlPage = (title: string, body: string): string => `<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8">
    <meta name="viewport" content="width=device-width">
    <title>${escapeHtml(title)}</title>
    <style>
      body { margin: 0; font: 16px/1.4 system-ui, sans-serif; color: #17322f }
      main, form { display: grid; gap: .75rem; grid-template-columns: minmax(0, 1fr) }
      main { max-width: 30rem; margin: auto; padding: 1rem }
      h1, p { margin: 0 } h1 { font-size: 1.25rem }
      label { display: grid; gap: .125rem; font-size: .875rem }
      input, select, button { font: inherit; font-size: 1rem; box-sizing: border-box; width: 100%; min-height: 2.75rem;
        padding: 0 .75rem; border: 1px solid #6d827f; border-radius: .5rem; background: white; color: inherit }
      button { font-weight: 600 } button:first-of-type { background: #17322f; color: white }
      [role=alert] { padding: .75rem; border-radius: .5rem; background: #fdecea; color: #8f1d12 }
      [role=alert]:empty { display: none }
    </style>
  </head>
  <body><main><h1>${escapeHtml(title)}</h1>${body}</main></body>
</html>`;

const formPage = (title: string, problem: string, parts: (string | false)[]) =>
  renderHtmlPage(
    title,
    `<p role="alert">${escapeHtml(problem)}</p><form>${parts.filter(Boolean).join('')}</form><script>${SCRIPT}</script>`,
  );

const field = (label: string, name: string, value: string, type = 'text') =>
  `<label>${label}<input name="${name}" type="${type}" value="${escapeHtml(value)}"></label>`;

function choice(label: string, name: string, options: [value: string, text: string][], chosen?: string) {
  const items = options.map(
    ([value, text]) =>
      `<option value="${escapeHtml(value)}"${value === chosen ? ' selected' : ''}>${escapeHtml(text)}</option>`,
  );
  return `<label>${label}<select name="${name}">${items.join('')}</select></label>`;
}

const placeChoice = (chosen = 'Courtyard') =>
  choice(
    'Place',
    'locationName',
    [...new Set([chosen, ...PLACES])].map((place) => [place, place]),
    chosen,
  );

const timeFields = (
  { startTime, endTime }: Pick<AppointmentDocument, 'startTime' | 'endTime'>,
  zoneId: string,
) =>
  field('Start', 'start', formatLocalTime(startTime, zoneId), 'datetime-local') +
  field('End', 'end', formatLocalTime(endTime, zoneId), 'datetime-local');

const button = (operation: string, label: string) => `<button value="${operation}">${label}</button>`;

export function renderNewAppointmentPage(guests: [id: string, name: string][], zoneId: string): string {
  const start = Math.ceil(Date.now() / HALF_HOUR) * HALF_HOUR;
  const times = {
    startTime: new Date(start).toISOString(),
    endTime: new Date(start + HALF_HOUR).toISOString(),
  };
  return formPage('New appointment', '', [
    field('Name', 'name', ''),
    timeFields(times, zoneId),
    choice('With', 'guest', guests),
    placeChoice(),
    button('CREATE_APPT', 'Send request'),
    button('CREATE_TIME_BLOCK', 'Keep the time for myself'),
  ]);
}

export function renderAppointmentPage(
  entry: AppointmentDocument,
  others: string[],
  zoneId: string,
  problem: string,
): string {
  const times = timeFields(entry, zoneId);
  if (entry.appointmentType === TIME_BLOCK) {
    return formPage('Your own time', problem, [
      field('Name', 'name', entry.name),
      times,
      button('EDIT_TIME_BLOCK', 'Save'),
      button('CANCEL_TIME_BLOCK', 'Free the time'),
    ]);
  }

  const company = [others.length > 0 && `With ${others.join(', ')}`, entry.locationName].filter(Boolean);
  const summary = `<p>${escapeHtml(company.join(' · '))}</p>`;
  if (isOpenInvitation(entry)) {
    return formPage('You are invited', problem, [
      summary,
      times,
      button('ACCEPT_APPT', 'Accept'),
      button('PROPOSE_NEW_TIME', 'Propose this time instead'),
      button('DECLINE_APPT', 'Decline'),
    ]);
  }

  const isConfirmed = entry.attendeeAppointmentStatus === 'confirmed';
  return formPage(isConfirmed ? 'Confirmed' : 'Waiting for an answer', problem, [
    summary,
    entry.isRequester && field('Name', 'name', entry.name) + placeChoice(entry.locationName),
    times,
    entry.isRequester
      ? button('UPDATE_APPT', 'Save')
      : button('PROPOSE_NEW_TIME', 'Propose this time instead'),
    isConfirmed &&
      Object.hasOwn(MEETING_SOLUTIONS, entry.locationName ?? '') &&
      button('JOIN_MEETING', 'Join'),
    button('ADD_TO_CALENDAR', 'Add to calendar'),
    button('CANCEL_APPT', 'Cancel appointment'),
  ]);
}
