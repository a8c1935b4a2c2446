import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { ContainedButton } from '@/components/buttons/ContainedButton';
import { Icon } from '@/components/icons/Icon';
import { injectTestId } from '@/components/testIds';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import type { FloorPlanMarker } from '../namedMarkers';

interface Props {
  marker: FloorPlanMarker;
  /** The room's sessions show. */
  isOpened?: boolean;
  onPress?: () => void;
  onPressExhibitor?: (exhibitorId: string) => void;
  /** With false, the keyboard passes over its buttons. */
  accessible?: boolean;
  testID: string;
  children?: ReactNode;
}

/** What the sheet says of a marker, with the way to its sessions or its exhibitor. */
export function MarkerContentModal({
  marker: { id, location, description },
  isOpened = false,
  onPress,
  onPressExhibitor,
  accessible = true,
  testID,
  children,
}: Props) {
  const { translate } = useLocale();
  const look = useStylesContext().styles.modals.floorPlanModal;
  const { id: entityId, type, name, exhibitorLocationName } = location;
  const tabIndex = accessible ? 0 : -1;
  return (
    <View
      style={[look.contentModal, isOpened && { paddingBottom: 0 }]}
      {...injectTestId(`${testID}-modal-${id}`)}
    >
      <View style={look.contentWrapper}>
        <Text style={look.contentTitle} {...injectTestId(`${testID}-modal-name`)}>
          {name}
        </Text>
        {exhibitorLocationName ? (
          <Text style={look.contentDescription} {...injectTestId(`${testID}-modal-subtitle`)}>
            {exhibitorLocationName}
          </Text>
        ) : null}
        {description ? <Text style={look.contentDescription}>{description}</Text> : null}
      </View>
      {entityId && type === 'SESSION' ? (
        <Pressable
          role="button"
          aria-label={translate(
            isOpened
              ? 'FloorPlan-View-Sessions-AccessibilityLabel-Collapsed'
              : 'FloorPlan-View-Sessions-AccessibilityLabel-Expand',
          )}
          tabIndex={tabIndex}
          onPress={onPress}
          style={[look.contentButton, styles.button]}
          {...injectTestId(`${testID}-modal-button`)}
        >
          <Icon
            name="collapse_medium"
            color={look.contentButtonText.color}
            style={isOpened && look.contentRotateButton}
          />
          <Text style={look.contentButtonText}>{translate('FloorPlan-View-Sessions-Button')}</Text>
        </Pressable>
      ) : null}
      {entityId && type === 'EXHIBITOR' ? (
        <ContainedButton
          label={translate('FloorPlan-View-Exhibitor-Button')}
          tabIndex={tabIndex}
          onPress={() => onPressExhibitor?.(entityId)}
          style={look.containedButton}
          testID={`${testID}-exhibitor-modal-button`}
        />
      ) : null}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ button: { minHeight: 44 } });
