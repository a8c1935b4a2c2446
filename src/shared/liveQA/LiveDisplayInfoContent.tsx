import { LiveDisplayInfoModal, type LiveDisplayInfoRow } from '@/components/liveDisplay/LiveDisplayInfoModal';
import { useNavigation } from '@/components/navigationHooks';
import { useLocale } from '@/localization/LocaleContext';
import { type SessionIds, useEventSettings, useSessionCodes } from './liveQAHooks';

/** Returns a row for each value of the session's live display that could be loaded. */
export function useLiveDisplayInfo({ eventId, sessionId }: SessionIds): LiveDisplayInfoRow[] {
  const { translate } = useLocale();
  const { codesQueryData: codes } = useSessionCodes(eventId, sessionId);
  const { eventSettingsData: settings } = useEventSettings(eventId);
  const rows = [
    ['url', 'SessionQAScreen-LiveDisplayInfo-URL', settings?.liveDisplayShortUrl],
    ['sessionCode', 'SessionQAScreen-LiveDisplayInfo-SessionCode', codes?.accessCode],
    ['locationCode', 'SessionQAScreen-LiveDisplayInfo-LocationCode', codes?.locationCode],
  ] as const;
  return rows.flatMap(([id, label, content]) => (content ? [{ id, label: translate(label), content }] : []));
}

export function LiveDisplayInfoContent(ids: SessionIds) {
  const navigation = useNavigation();
  const liveDisplayInfo = useLiveDisplayInfo(ids);
  return <LiveDisplayInfoModal navigation={navigation} modalInfo={liveDisplayInfo} />;
}
