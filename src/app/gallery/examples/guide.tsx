/*
 * Shows the event guide before, during and after an event, with fixed dates so that the stages
 * look the same on any day. The stage before the event keeps state for its notification banner;
 * the session views build their entries with item, and the loading screen needs no more than a
 * stage and a name.
 */
import { useState } from 'react';
import { EventGuideLoadingScreen } from '@/components/eventGuide/EventGuideLoadingScreen';
import { EventGuideStageScreen } from '@/components/eventGuide/EventGuideStageScreen';
import { EventStage } from '@/components/eventGuide/eventStage';
import { ScheduleIsOpenTomorrow } from '@/components/eventGuide/schedule/freeTimeCards';
import { HappeningNowSection } from '@/components/eventGuide/schedule/timeSections';
import { TitleSection } from '@/components/eventGuide/stageBanners';
import type { Examples } from '../example';
import { SampleScreen } from '../SampleScreen';
import { sampleScenery } from '../samplePhotos';

/**
 * Being async, it returns a promise and so also fits handlers whose result is awaited, such as a
 * refresh.
 */
const nothing = async () => undefined;

/**
 * Entries made here share the hour from 09:00 to 10:00 UTC, so any two of them overlap. That is
 * what makes the talk and the lunch a conflict. Without a status the entry is a plain session; the
 * lunch has "confirmed" and stands for an appointment.
 */
const item = (id: string, name: string, attendeeAppointmentStatus?: string) => ({
  id,
  name,
  attendeeAppointmentStatus,
  locationName: 'B 12',
  startTime: '2030-05-18T09:00:00.000Z',
  endTime: '2030-05-18T10:00:00.000Z',
  onPress: nothing,
});

/**
 * The current time is passed in for the first entry: from 4 May 06:30:15 to 18 May 09:00:00 leaves
 * 14 days, 2 hours, 29 minutes and 45 seconds.
 */
export const guide: Examples = {
  'Before the event, with the banner that slides away': ({ texts }) => {
    // One flag drives two opposite props: at first the banner is visible and slideReady is false,
    // and dismissing it swaps both in the same render.
    const [isDismissed, setIsDismissed] = useState(false);
    return (
      <SampleScreen height={760}>
        <EventGuideStageScreen
          header={{
            eventStage: EventStage.Before,
            eventName: texts.headline,
            eventStartTime: '2030-05-18T09:00:00.000Z',
            curTime: new Date('2030-05-04T06:30:15.000Z'),
            headerImageSource: sampleScenery(30),
          }}
          chips={[]}
          onChipPressed={nothing}
          pushNotifications={{
            isVisible: !isDismissed,
            slideReady: isDismissed,
            checkAndRequestForDeviceNotificationPermissions: nothing,
            // Nothing sets the flag back, so the banner stays away until the example is mounted
            // anew.
            dismissNotificationsBanner: () => setIsDismissed(true),
          }}
          content={{ appointments: { pendingAppointmentsCount: 150 } }}
          cardsOrder={[]}
          onRefresh={nothing}
          onEventStart={nothing}
        />
      </SampleScreen>
    );
  },
  'After the event, loading': ({ texts }) => (
    <SampleScreen height={720}>
      <EventGuideLoadingScreen header={{ eventStage: EventStage.After, eventName: texts.headline }} />
    </SampleScreen>
  ),
  'A session in progress': ({ texts }) => (
    <HappeningNowSection
      isLoggedIn
      isSessionStreaming={() => true}
      registeredSessionsAndAppointments={[item('talk', texts.session)]}
      singleSessionActions={[{ icon: 'question_medium', text: texts.headline, onPress: nothing }]}
    />
  ),
  'A conflict': ({ texts }) => (
    <HappeningNowSection
      isLoggedIn
      registeredSessionsAndAppointments={[
        item('talk', texts.session),
        item('lunch', texts.headline, 'confirmed'),
      ]}
    />
  ),
  'Free time, under room for a picture': ({ texts }) => (
    <>
      <TitleSection hasHeaderImage />
      <ScheduleIsOpenTomorrow title={texts.headline} />
    </>
  ),
};
