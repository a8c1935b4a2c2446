/**
 * Fills the sandbox's control page from the `/control` interface and sends the user's changes back
 * to it. One GET at the start supplies the events, services, faults and actions, from which cards
 * and table rows are built. `serviceRow` registers the element for each service's fault in
 * `states`, so the services have to be drawn before `showFaults` has anything to update. Later
 * changes replace parts of the page: responses to fault requests go to `showFaults`, each action
 * writes its own result, and the mails are polled.
 */
const call = async (method, path, body) => {
  const response = await fetch(path, { method, body: body && JSON.stringify(body) });
  // Reads the text before checking the status, so that the error can include the server's
  // explanation.
  const text = await response.text();
  if (!response.ok) throw new Error(`${response.status} ${text}`);
  return JSON.parse(text);
};

/** Creates an element, as in `make('p', { className: 'x' }, 'text', otherElement)`. Texts are never parsed as HTML. */
const make = (tag, properties = {}, ...children) => {
  // Assigns DOM properties rather than attributes. That is why callers write `className`, and can
  // pass functions as `onclick` or `onsubmit`.
  const element = Object.assign(document.createElement(tag), properties);
  element.append(...children);
  return element;
};
const row = (...cells) => make('tr', {}, ...cells.map((cell) => make('td', {}, cell)));
const show = (id, children) => document.getElementById(id).replaceChildren(...children);

/**
 * A link takes precedence over a code, and a mail with neither shows its plain text.
 */
const mailContent = ({ code, link, text }) => {
  if (link) return make('a', { href: link }, text);
  return code ? make('code', { className: 'code' }, code) : text;
};

const showMails = async () => {
  const mails = await call('GET', '/control/login/mails');
  show(
    'mails',
    mails.length === 0
      ? [row('None yet. Ask for one on the login screen.')]
      : mails.map((mail) =>
          row(mailContent(mail), mail.to, mail.event, new Date(mail.sentAt).toLocaleTimeString()),
        ),
  );
};

const day = (time) => new Date(time).toLocaleDateString();

const eventCard = (event) => {
  // Absent details are undefined or false. They must be filtered out, since `append` would
  // otherwise show them as the words "undefined" or "false".
  const access = [
    event.accessCode && make('p', {}, 'Access code ', make('code', {}, event.accessCode)),
    event.isLoginRequired && make('p', {}, 'Only for attendees who are logged in'),
    event.isOver && make('p', {}, 'Can no longer be downloaded'),
  ].filter(Boolean);
  const people = event.attendees.map(({ id, firstName, lastName, email }) =>
    row(make('span', { title: id }, `${firstName} ${lastName}`), make('code', {}, email)),
  );
  return make(
    'div',
    { className: 'card' },
    ...(event.eventImageUrl ? [make('img', { src: `${event.eventImageUrl}?d=640`, alt: '' })] : []),
    make(
      'div',
      {},
      make('h3', {}, event.title),
      make('p', {}, `${day(event.startDate)} to ${day(event.endDate)}, ${event.environment}`),
      ...access,
      make('p', {}, make('code', {}, event.id)),
      ...(people.length > 0
        ? [
            make(
              'details',
              {},
              make('summary', {}, `People who can log in: ${people.length}`),
              make('table', {}, ...people),
            ),
          ]
        : []),
    ),
  );
};

/**
 * Maps each button's label to the fault that it sends as the request body.
 */
const faults = {
  'Slow (3 s)': { delay: 3000 },
  'Fail (500)': { status: 500 },
  'Busy (429)': { status: 429 },
  Cut: { cut: true },
  Silence: { isSilent: true },
  Nonsense: { body: '<p>Please log in to the hotel network.</p>' },
};
/** The elements that show each service's fault, by service name. */
const states = new Map();
/**
 * Expects the complete set of faults by service name, since a service that is missing from it is
 * shown as working. With `{ all: { status: 500 } }`, the row "all" shows the fault while the other
 * rows still say "works".
 */
const showFaults = (faults) => {
  for (const [name, state] of states) {
    const fault = faults[name];
    state.title = state.textContent = fault ? JSON.stringify(fault) : 'works';
    state.classList.toggle('broken', Boolean(fault));
  }
};
const serviceRow = (name, reports) => {
  const buttons = Object.entries(faults).map(([label, wanted]) => {
    const onclick = () => call('PUT', `/control/faults/${name}`, wanted).then(showFaults);
    return make('button', { onclick }, label);
  });
  const links = reports.flatMap((report) => [make('a', { href: `/control/${name}/${report}` }, report), ' ']);
  const state = make('div', { className: 'state' });
  states.set(name, state);
  return row(
    name,
    state,
    make('span', {}, ...buttons.flatMap((button) => [button, ' '])),
    make('span', {}, ...links),
  );
};

/** Creates a form field. Ids are selected from a list, everything else is typed. */
const field = (name, hint, events) => {
  // Holds the attendees of all events together, so someone who attends two events is listed twice.
  const people = events.flatMap(({ attendees }) => attendees);
  const choices = {
    eventId: events.map(({ id, title }) => make('option', { value: id }, title)),
    attendeeId: people.map(({ id, firstName, lastName }) =>
      make('option', { value: id }, `${firstName} ${lastName}`),
    ),
  }[name];
  // The hint becomes an option with an empty value. It is selected at first, and the form leaves
  // it out when it is submitted.
  const input = choices
    ? make('select', { name }, make('option', { value: '' }, hint), ...choices)
    : make('input', { name, placeholder: hint, title: hint });
  return make('label', {}, name, input);
};

/** Parses typed JSON objects. Other values remain strings. */
const readField = (value) => (value.startsWith('{') ? JSON.parse(value) : value);

const actionCard = (service, name, { label, fields }, events) => {
  const result = make('output');
  // Can refer to `form` before its declaration, because it runs only once the form exists and is
  // submitted.
  const onsubmit = async (submit) => {
    // Keeps the browser from submitting the form itself, which would load the page anew and lose
    // the result.
    submit.preventDefault();
    // Leaves out empty fields, so the action receives no property for them instead of an empty
    // string.
    const filled = [...new FormData(form)].filter(([, value]) => value);
    // For example, a typed `{"a":1}` is sent as an object, but a typed `12` as the string "12".
    const input = Object.fromEntries(filled.map(([key, value]) => [key, readField(value)]));
    result.value = await call('POST', `/control/${service}/${name}`, input).then(
      (response) => `Done. ${JSON.stringify(response)}`,
      (error) => error.message,
    );
  };
  const form = make(
    'form',
    { onsubmit },
    make('h3', {}, label),
    make('p', {}, service),
    ...Object.entries(fields).map(([key, hint]) => field(key, hint, events)),
    make('button', {}, 'Do it'),
    result,
  );
  return make('div', { className: 'card' }, make('div', {}, form));
};

/**
 * `await` outside a function requires that the page loads this script as a module.
 */
const state = await call('GET', '/control');
show('events', state.events.map(eventCard));
// The row "all" is added by hand. Its name is the key under which a fault for all services is
// stored.
show('services', [
  serviceRow('all', []),
  ...state.services.map(({ name, reports }) => serviceRow(name, reports)),
]);
showFaults(state.faults);
show(
  'actions',
  state.services.flatMap(({ name, actions }) =>
    Object.entries(actions).map(([action, details]) => actionCard(name, action, details, state.events)),
  ),
);
document.getElementById('restore').onclick = () => call('DELETE', '/control/faults').then(showFaults);
// Mails are requested by the app, not by this page, so the page has to ask for them repeatedly.
await showMails();
setInterval(showMails, 2000);
