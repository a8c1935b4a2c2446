export { mapAttendeeIsGuestToType } from '@/services/reporting/analyticsUtils';
export { Analytics } from './analytics';
export { setWebViewOpener, useExternalLinkTapped, useZoziraWebview } from './externalLinks';
export { LOGIN_ACTION, PLATFORM, SCREEN_VIEW, VERSION } from './factDefinitions';
export type { Fact, ScreenViewFact } from './facts';
export { track } from './track';
