/*
 * Lists featured sessions as rows below a title, or renders nothing if there are none. Each row
 * wraps the section's callbacks so that the caller receives the whole session instead of an
 * identifier. The props for the "view all" button are gathered by the rest pattern and go to the
 * title untouched.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { CardList } from '../../lists/CardList';
import { injectTestId } from '../../testIds';
import { GuideSectionTitle } from '../GuideSectionTitle';
import { guideLayout } from '../guideLayout';
import { type FeaturedSession, FeaturedSessionListItem } from '../schedule/FeaturedSessionListItem';
import { guideTestIds } from '../testIds';

export interface SessionsSectionProps<Session extends FeaturedSession> {
  sessions: readonly Session[];
  showViewAllButton?: boolean;
  onViewAllPressed?: () => void;
  /**
   * The index is the zero-based position in the sessions passed in.
   */
  onPressed?: (pressed: { session: Session; index: number }) => void;
  hideEnrollment?: boolean;
  /**
   * Receives the session for both adding and removing, so the callback itself must find out which
   * one applies.
   */
  addOrRemoveSessionForCurrentUser?: (session: Session) => Promise<unknown>;
  isSessionStreaming?: (sessionId: string) => boolean;
  testID?: string;
}

function SessionsSectionView<Session extends FeaturedSession>({
  sessions,
  onPressed,
  hideEnrollment,
  addOrRemoveSessionForCurrentUser,
  isSessionStreaming,
  testID = guideTestIds.SESSIONS,
  ...viewAll
}: SessionsSectionProps<Session>) {
  const { translate } = useLocale();
  const { cardList } = useStylesContext().styles.screens.eventGuide;
  // Has to stay below the hooks, which must run in the same order on every render, even when the
  // list goes from empty to filled.
  if (sessions.length === 0) return null;
  // The session's id is the row's key, so it must be unique in the list. The async wrapper gives
  // the row a promise even without a callback, and turns an error thrown by the callback into a
  // rejection.
  const rows = sessions.map((session, index) => (
    <FeaturedSessionListItem
      key={session.id}
      session={session}
      onPress={() => onPressed?.({ session, index })}
      onAddOrRemoveSession={async () => addOrRemoveSessionForCurrentUser?.(session)}
      hideEnrollment={hideEnrollment}
      showStreamingNow={isSessionStreaming?.(session.id)}
    />
  ));
  return (
    <View {...injectTestId(testID)}>
      <GuideSectionTitle {...viewAll} title={translate('Home-FeaturedSessions')} />
      <CardList items={rows} style={[guideLayout.card, cardList]} />
    </View>
  );
}

/** The sessions that the organiser has featured. */
export const SessionsSection = memo(SessionsSectionView) as typeof SessionsSectionView;
