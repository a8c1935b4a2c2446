import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { View } from 'react-native';
import { track } from '@/account/analytics';
import { setAccessibilityFocus } from '@/components/device/accessibilityFocus';
import { useScreenReaderEnabled } from '@/components/device/useScreenReaderEnabled';
import { useNavigation } from '@/components/navigationHooks';
import { useEventContext } from '@/database/eventContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { operatingSystem } from '@/platform/device/operatingSystem';
import type { SortKey } from '@/shared/liveQA/constants';
import { LiveDisplayInfoContent } from '@/shared/liveQA/LiveDisplayInfoContent';
import type { QAWindow } from '@/shared/liveQA/qaWindow';
import { useStylesContext } from '@/theme';
import { QASortButton } from '../QASortButton';
import { MoreButton } from './MoreButton';

type Session = Pick<QAWindow, 'id' | 'startTime' | 'endTime'>;

interface Props {
  session: Session;
  showSort: boolean;
  selectedSortMenuItem: SortKey;
  onSort: (key: SortKey) => void;
  testID: string;
}

export function openTimeSettings(eventId: string, { id: sessionId, startTime, endTime }: Session): void {
  track({ id: 'open_time_setting_screen', session_id: sessionId }, eventId);
  NavigationActions.openLiveQATimeSettings({ sessionId, startTime, endTime });
}

export function QAModeratorHeader({ session, showSort, selectedSortMenuItem, onSort, testID }: Props) {
  const { eventId } = useEventContext();
  const navigation = useNavigation();
  const { headerButtons } = useStylesContext().styles.screens.sessionQA;
  const isTalkBackOn = useScreenReaderEnabled() && operatingSystem === 'android';
  const sortButton = useRef<View>(null);
  const moreButton = useRef<View>(null);
  const focusTarget = useRef<typeof moreButton>(undefined);

  useFocusEffect(
    useCallback(() => {
      if (isTalkBackOn && focusTarget.current) setAccessibilityFocus(focusTarget.current);
      focusTarget.current = undefined;
    }, [isTalkBackOn]),
  );

  function showDisplayInfo() {
    track({ id: 'open_live_display_info_modal', session_id: session.id }, eventId);
    focusTarget.current = moreButton;
    navigation.navigate('FromTopModalContent', {
      modalContent: <LiveDisplayInfoContent eventId={eventId} sessionId={session.id} />,
      disableSlideOutAnimation: true,
    });
  }

  return (
    <View style={headerButtons}>
      {showSort && (
        <QASortButton
          ref={sortButton}
          sortKey={selectedSortMenuItem}
          disableSlideOutAnimation={isTalkBackOn}
          onOpen={() => {
            focusTarget.current = sortButton;
          }}
          onSort={onSort}
          testID={`${testID}-sort-button`}
        />
      )}
      <MoreButton
        ref={moreButton}
        displayInfoItemOnPress={showDisplayInfo}
        timeSettingsMenuItemOnPress={() => openTimeSettings(eventId, session)}
      />
    </View>
  );
}
