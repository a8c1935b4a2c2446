import type { HeaderBindings } from '@/components/screen/AnimatedScreen';
import { EmptyBody } from '@/components/screen/bodies';
import { useLocale } from '@/localization/localeContext';
import { fetchLogged } from '@/shared/refetch/fetchLogged';

export function NoBadge(props: HeaderBindings & { onRefresh: () => Promise<unknown> }) {
  const { translate } = useLocale();
  return (
    <EmptyBody
      headerHeight={props.headerHeight}
      onRefresh={props.onRefresh}
      illustrationKey="badge_error"
      title={translate('Universal-Error-Header')}
      subtitle={translate('Universal-Error-Body')}
      action={{ label: translate('Universal-Error-Retry'), onPress: () => fetchLogged(props.onRefresh) }}
    />
  );
}
