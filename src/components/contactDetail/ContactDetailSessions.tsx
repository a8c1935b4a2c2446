import { useLocale } from '@/localization/LocaleContext';
import { Card4Content } from '../cards/Card4';
import { CardList } from '../lists/CardList';
import { EmptyStateInline } from '../states/EmptyStateInline';
import { joinTexts } from '../utilities/texts';
import { ContactDetailSection } from './ContactDetailSection';

export interface ContactSession {
  id: string;
  name: string;
  time: string;
  location?: string | null;
  track?: string | null;
  isInSchedule?: boolean | null;
}

export interface ContactDetailSessionsProps {
  sessions: readonly ContactSession[];
  sessionOnPress: (sessionId: string) => void;
  sessionsRequireLogin: boolean;
  onLoginPress: () => void;
}

export function ContactDetailSessions({
  sessions,
  sessionOnPress,
  sessionsRequireLogin,
  onLoginPress,
}: ContactDetailSessionsProps) {
  const { translate } = useLocale();
  if (sessionsRequireLogin) return <LockedSessions onLoginPress={onLoginPress} />;

  const cards = sessions.map(({ id, name, time, location, track, isInSchedule }) => {
    const locationAndTrack =
      location && track
        ? translate('SessionLocation-Track', { sessionLocation: location, sessionTrack: track })
        : location || track || undefined;
    return (
      <Card4Content
        key={id}
        title={name}
        subtitle={locationAndTrack}
        subtitle2={time}
        accessibilityLabel={joinTexts(name, locationAndTrack, time)}
        buttonType={isInSchedule ? 'icon' : 'none'}
        buttonProps={{
          iconName: 'remove_session_medium',
          size: 'medium',
          accessibilityLabel: translate('Universal-Accessibility-Remove-From-Schedule'),
        }}
        onPress={() => sessionOnPress(id)}
      />
    );
  });
  return (
    <ContactDetailSection title={translate('ExhibitorDetail-Sections-Sessions')}>
      <CardList items={cards} />
    </ContactDetailSection>
  );
}

function LockedSessions({ onLoginPress }: { onLoginPress: () => void }) {
  const { translate } = useLocale();
  return (
    <ContactDetailSection title={translate('DetailScreens-Sections-Sessions')}>
      <EmptyStateInline
        iconName="lock_medium"
        title={translate('DetailScreens-Sessions-LoginPrompt-Title')}
        subtitle={translate('DetailScreens-Sessions-LoginPrompt-Body')}
        action={{ label: translate('DetailScreens-Sessions-LoginPrompt-Link'), onPress: onLoginPress }}
        testID="contact-detail-locked-schedule"
      />
    </ContactDetailSection>
  );
}
