/*
 * Shows a session's location and track in one line. Both together go through a translated pattern,
 * and one alone is shown as it is. The component is memoized, so a parent's render with equal
 * props doesn't repeat it.
 */
import { memo } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { OptionalText } from '../OptionalText';

interface Props {
  location?: string | null;
  track?: string | null;
  style?: StyleProp<TextStyle>;
}

export const LocationAndTrack = memo(function LocationAndTrack({ location, track, style }: Props) {
  const { translate } = useLocale();
  return (
    <OptionalText testID="session-location-track-text" numberOfLines={1} style={style}>
      {location && track
        ? translate('SessionLocation-Track', { sessionLocation: location, sessionTrack: track })
        : location || track}
    </OptionalText>
  );
});
