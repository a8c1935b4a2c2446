/*
 * Turns the service's refusal details into an alert for the attendee. Count rules, overlaps and
 * session groups have builders of their own, while other codes get a fixed text or the generic
 * error. The builders change nothing themselves: their buttons call back into the context to
 * switch sessions or open a screen. Callers must expect undefined, which means that the details
 * were not enough to offer an alternative.
 */
import type { SessionSummary } from '@/components/scheduleList/scheduleRows';
import type { TextKey } from '@/localization/textKey';
import type { Translate } from '@/localization/translate';
import { toDate } from '@/services/dates';
import { getNow } from '@/services/serverTime';
import { createInfoAlert, type EnrollmentAlert, getGenericError } from './enrollmentAlerts';
import { getErrorMessageForAlert, REGISTRATION_ERRORS, type RefusalDetail } from './registrationErrors';

/** What the alerts need to offer an alternative, such as a switch of sessions. */
export interface RefusalContext {
  translate: Translate;
  /** Undefined if the request only removed sessions. */
  addedSessionId?: string;
  /**
   * May return fewer sessions than requested, so callers look them up by id and not by position.
   */
  readSessions: (ids: string[]) => Promise<(SessionSummary & { endTime: string | null })[]>;
  switchTo: (session: SessionSummary, idsToCancel: string[]) => void;
  showConflict: (selectedSessionId: string, conflictingSessionIds: string[]) => void;
  showGroup: (selectedSessionId: string, sessionsInGroupIds: string[]) => void;
}

type Tokens = NonNullable<RefusalDetail['tokens']>;

/**
 * Returns the alert that explains why the registration service has refused a change. The first detail determines which
 * one.
 */
export async function getRegistrationErrorAlert(
  details: RefusalDetail[],
  context: RefusalContext,
): Promise<EnrollmentAlert | undefined> {
  const [detail] = details;
  // An empty object lets the builders destructure tokens that are missing or null.
  const tokens = detail?.tokens ?? {};
  switch (detail?.code) {
    case REGISTRATION_ERRORS.SESSION_COUNT_RANGE_INVALID:
    // Both codes carry the same count tokens, so they share one builder.
    case REGISTRATION_ERRORS.SESSIONS_REGISTRATION_RULE_FAILED:
      return getInvalidRangeError(tokens, context.translate);
    case REGISTRATION_ERRORS.SESSIONS_OVERLAP:
      // Gets all the details, since each one names only a single overlapping pair.
      return getSessionOverlapError(details, context);
    case REGISTRATION_ERRORS.SESSION_GROUP_SELECTION_EXCEEDS_ONE:
      return getSessionGroupSessionExceedsOneError(tokens, context);
    case REGISTRATION_ERRORS.SESSION_GROUP_SESSION_MISSING:
      return getSessionGroupSessionMissingError(tokens, context);
    default: {
      const message = getErrorMessageForAlert(detail?.code);
      return message
        ? getErrorWithNoActionHandler(context.translate, message)
        : getGenericError(context.translate);
    }
  }
}

function getErrorWithNoActionHandler(
  translate: Translate,
  { headerMessage, bodyMessage }: { headerMessage: TextKey; bodyMessage: TextKey },
): EnrollmentAlert {
  const header = translate(headerMessage);
  return createInfoAlert(translate, {
    // One of the headers only has a text if the organiser has written one. Otherwise, `translate` returns its key.
    headerText: header === headerMessage ? translate('SessionEnrolment-AssociatedSession-Header') : header,
    bodyText: translate(bodyMessage),
  });
}

/**
 * A missing token becomes NaN, and comparisons with NaN are false.
 */
const toCount = (token = '') => Number.parseInt(token, 10);

/**
 * Tells the two limits apart by the quantity. With a range of 1 to 2, a quantity of 0 is below the
 * minimum and gives the removal text with 1, while 3 gives the text for adding with 2. Missing
 * counts also lead to the latter.
 */
function getInvalidRangeError({ quantity, min, max, warningMessage }: Tokens, translate: Translate) {
  const [header, body, limit] =
    toCount(quantity) < toCount(min)
      ? ([
          'SessionEnrolment-Errors-RemoveSession-Header',
          'SessionEnrolment-Errors-RemoveSession-text',
          min,
        ] as const)
      : ([
          'SessionEnrolment-Errors-AddSession-Header',
          'SessionEnrolment-Errors-AddSession-text',
          max,
        ] as const);
  // A warning text from the service takes precedence over the translated body.
  return createInfoAlert(translate, {
    headerText: translate(header),
    bodyText: warningMessage || translate(body, { sessions: toCount(limit) }),
  });
}

function getSessionOverlapError(
  details: RefusalDetail[],
  { translate, addedSessionId, showConflict }: RefusalContext,
): EnrollmentAlert | undefined {
  if (!addedSessionId) return undefined;
  // The set drops repeated ids. If A is added and the pairs are A-B and C-A, it holds A, B and C,
  // and B and C remain once A is deleted.
  const overlapping = new Set(
    details.flatMap(({ tokens }) =>
      tokens?.session1 && tokens.session2 ? [tokens.session1, tokens.session2] : [],
    ),
  );
  overlapping.delete(addedSessionId);
  return {
    headerText: translate('SessionEnrolment-Errors-ConflictSession-Header'),
    bodyText: translate('SessionEnrolment-Errors-ConflictSession-Overlapping-Text'),
    options: [
      { label: translate('SessionEnrolment-Errors-Cancel'), testID: 'session-enrolment-alert-cancel-button' },
      {
        label: translate('SessionEnrolment-Errors-ConflictSession-View-Button'),
        testID: 'session-enrolment-alert-view-conflict-button',
      },
    ],
    actionHandlers: [undefined, () => showConflict(addedSessionId, [...overlapping])],
  };
}

/**
 * "Keep" has no handler, so choosing it leaves the schedule as it is.
 */
const keepOrSwitch = (translate: Translate, onSwitch: () => void) => ({
  options: [
    {
      label: translate('SessionEnrollment-ErrorGroup-Modal-Keep'),
      testID: 'session-enrolment-alert-keep-button',
    },
    {
      label: translate('SessionEnrolment-Switch-Sessions-Button'),
      testID: 'session-enrolment-alert-switch-sessions-button',
    },
  ],
  actionHandlers: [undefined, onSwitch],
});

/**
 * The first token is the session in the schedule and the second the one to add. The token names
 * contain a space, so they have to be quoted and renamed.
 */
async function getSessionGroupSessionExceedsOneError(
  { 'sessionId 1': heldId = '', 'sessionId 2': wantedId = '' }: Tokens,
  { translate, readSessions, switchTo }: RefusalContext,
): Promise<EnrollmentAlert | undefined> {
  const sessions = await readSessions([heldId, wantedId]);
  const held = sessions.find(({ id }) => id === heldId);
  const wanted = sessions.find(({ id }) => id === wantedId);
  // Without both summaries, neither the end time nor the session for the switch is known.
  if (!held || !wanted) return undefined;

  // A held session that has ended can't be exchanged. If it ends at 11:50, the switch is still
  // offered at exactly 11:50, but no longer after that.
  if (getNow() > toDate(held.endTime)) {
    return getErrorWithNoActionHandler(translate, {
      headerMessage: 'SessionEnrolment-Errors-SessionGroup-SwitchFailed-Header',
      bodyMessage: 'SessionEnrolment-Errors-SessionGroup-SwitchFailed-ExpiredSession-Text',
    });
  }
  return {
    headerText: translate('SessionEnrolment-Errors-SessionGroup-AddSession-Header'),
    bodyText: translate('SessionEnrolment-Errors-SessionGroup-AddSession-Text'),
    ...keepOrSwitch(translate, () => switchTo(wanted, [heldId])),
  };
}

function getSessionGroupSessionMissingError(
  { sessionId, sessionsInGroup }: Tokens,
  { translate, showGroup }: RefusalContext,
): EnrollmentAlert | undefined {
  // Also covers an empty list, which `split` would turn into one empty id.
  if (!sessionId || !sessionsInGroup) return undefined;
  // The ids arrive as one string: "[a, b, c]".
  const ids = sessionsInGroup.replace(/[\s[\]]/g, '').split(',');
  // Opens the choice within the group instead of switching directly, because a removal doesn't say
  // which session should take the place. For "[walk, ride]", the screen gets "walk" and "ride".
  return {
    headerText: translate('SessionEnrolment-Errors-SessionGroup-RemoveSession-Header'),
    bodyText: translate('SessionEnrolment-Errors-SessionGroup-RemoveSession-Text'),
    ...keepOrSwitch(translate, () => showGroup(sessionId, ids)),
  };
}
