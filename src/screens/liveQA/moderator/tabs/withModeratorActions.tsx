import type { ComponentType } from 'react';
import { View } from 'react-native';
import { LightSurfaceThemeProvider } from '@/components/blocks/BlockThemeProvider';
import { Snackbar } from '@/components/snackbar/Snackbar';
import type { TabBindings } from '@/components/topTabs/AnimatedTopTabView';
import { useStylesContext } from '@/theme';
import { useOpenAskerProfile } from '../../useOpenAskerProfile';
import { type Moderation, useModeration } from './QAContext';
import { useModeratorActions } from './useModeratorActions';

export type ModeratorTabProps = Moderation &
  ReturnType<typeof useModeratorActions>['actions'] & {
    activeRoute: boolean;
    onAttendeeNameClicked: (attendeeId: string) => void;
  };

/**
 * Places a tab's content below the header, passes it the moderator's actions, and shows their results in a snackbar.
 */
export function withModeratorActions(Tab: ComponentType<ModeratorTabProps>): ComponentType<TabBindings> {
  return function WithModeratorActions({ headerHeight, activeRoute }) {
    const moderation = useModeration();
    const { screenArea } = useStylesContext().styles.screens.sessionQA;
    const { actions, notice, dismissNotice } = useModeratorActions(moderation);
    const openAsker = useOpenAskerProfile(moderation.eventId, moderation.sessionId);
    return (
      <View style={[screenArea, { paddingTop: headerHeight }]}>
        <LightSurfaceThemeProvider>
          <Tab {...moderation} {...actions} activeRoute={activeRoute} onAttendeeNameClicked={openAsker} />
          {notice && (
            <Snackbar {...notice} visible verticalOffset={64} duration="short" onDismiss={dismissNotice} />
          )}
        </LightSurfaceThemeProvider>
      </View>
    );
  };
}
