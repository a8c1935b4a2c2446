/*
 * Visits custom pages, session attachments and surveys, along with the error screens of the
 * viewers for documents, web pages and videos. Those viewers are opened by bare paths that name
 * nothing to load.
 */
import { fernlightId } from '../../../sandbox/events/fernlight/forum';
import type { Stops } from '../stop';

const files = `schedule/sessions/${fernlightId('session', 'busNetwork')}/attachments`;
const HANDOUT = 'The network on one sheet';

/**
 * The dot in `Couldn.t` matches a straight as well as a curly apostrophe.
 */
export const stops: Stops = {
  customPage: { at: `guide/custom/${fernlightId('page', 'handbook')}`, shows: 'House rules' },
  missingPage: { at: 'guide/custom/none', shows: 'Try another search instead.' },
  attachments: { at: files, shows: { visitor: 'Log in to view attachments.', attendee: HANDOUT } },
  survey: { at: 'guide/surveyWebView', shows: { visitor: 'Surveys not found', attendee: 'Surveys' } },
  missingDocument: { at: 'guide/documentViewer', shows: { attendee: "Couldn't load attachment" } },
  missingWebPage: { at: 'guide/webView', shows: /Couldn.t load the page/ },
  missingVideo: { at: 'guide/video', shows: /Couldn.t load the page/ },
};
