/*
 * Connects the badge query to the view that draws the QR code. The loaded state decides between
 * three outcomes: an editable badge with names and an edit button, a badge with only its code, or
 * NoBadge when the query settles without one.
 */
import { HeaderButton } from '@/components/headers/HeaderButton';
import { BelowHeader } from '@/components/screen/bodies';
import { LoadableScreen } from '@/components/screen/LoadableScreen';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { DigitalBadgeScreenView } from './DigitalBadgeScreenView';
import { NoBadge } from './NoBadge';
import { toQrPayload } from './qrPayload';
import { badgeTestIds } from './testIds';
import { useBadge } from './useBadge';

/** Shows the attendee's QR code, which is scanned at the entrance. */
export function DigitalBadgeScreen() {
  // Compared as text further down, so both the boolean true and the string "true" hide the info
  // text, and a missing parameter shows it.
  const { hideInfo } = useNavigationParams('DigitalBadge');
  const { translate } = useLocale();
  const { state, isVisitor, refetch } = useBadge();
  // Undefined while loading, without a badge and when editing is turned off. The edit button and
  // the personal texts depend on it, so they appear and vanish together.
  const editable = state.is === 'ready' && state.value?.isEditable ? state.value.badge : undefined;
  // If one name is missing, it is filled in as empty text, and trim() removes a space left over at
  // either end.
  const details = editable && {
    name: translate('Digital-Badge-Full-Name', {
      firstName: editable.firstName ?? '',
      lastName: editable.lastName ?? '',
    }).trim(),
    company: editable.company,
    title: editable.title,
  };

  return (
    <LoadableScreen
      title={translate('Digital-Badge-Screen-Title')}
      state={state}
      headerRight={
        editable && (
          <HeaderButton
            iconName="edit_medium"
            accessibilityLabel={translate('Edit-Digital-Badge-Header')}
            onPress={() => NavigationActions.openEditDigitalBadge(editable)}
            testID={badgeTestIds.EDIT}
          />
        )
      }
    >
      {(found, bindings) =>
        found ? (
          <BelowHeader headerHeight={bindings.headerHeight}>
            <DigitalBadgeScreenView
              {...details}
              qrContents={toQrPayload(found.badge, found.badge.confirmationNumber, found.isEditable)}
              hideInfoText={String(hideInfo) === 'true'}
            />
          </BelowHeader>
        ) : (
          <NoBadge {...bindings} isVisitor={isVisitor} onRefresh={refetch} />
        )
      }
    </LoadableScreen>
  );
}
