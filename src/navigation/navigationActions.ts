import { contentActions } from './actions/contentActions';
import { devToolsActions } from './actions/devToolsActions';
import { entryActions } from './actions/entryActions';
import { peopleActions } from './actions/peopleActions';
import { profileActions } from './actions/profileActions';
import { scheduleActions } from './actions/scheduleActions';
import { stackActions } from './actions/stackActions';
import { tabActions } from './actions/tabActions';

/** Opens screens from anywhere in the app. */
export const NavigationActions = {
  ...stackActions,
  ...entryActions,
  ...tabActions,
  ...scheduleActions,
  ...contentActions,
  ...peopleActions,
  ...profileActions,
  ...devToolsActions,
};
