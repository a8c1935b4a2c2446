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
  /** Whether the room's sessions are shown. */
  isOpened?: boolean;
  onPress?: () => void;
  onPressExhibitor?: (exhibitorId: string) => void;
  /** If false, the buttons can't be focused with the keyboard. */
  accessible?: boolean;
  testID: string;
  children?: ReactNode;
}

/** The bottom sheet's content: a marker's name and description, with a button for its sessions or exhibitor. */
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
  const styles = useStylesContext().styles.modals.floorPlanModal;
  const { id: entityId, type, name, exhibitorLocationName } = location;
  const tabIndex = accessible ? 0 : -1;
  return (
    <View
      style={[styles.contentModal, isOpened && { paddingBottom: 0 }]}
      {...injectTestId(`${testID}-modal-${id}`)}
    >
      <View style={styles.contentWrapper}>
        <Text style={styles.contentTitle} {...injectTestId(`${testID}-modal-name`)}>
          {name}
        </Text>
        {exhibitorLocationName ? (
          <Text style={styles.contentDescription} {...injectTestId(`${testID}-modal-subtitle`)}>
            {exhibitorLocationName}
          </Text>
        ) : null}
        {description ? <Text style={styles.contentDescription}>{description}</Text> : null}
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
          style={[styles.contentButton, layout.button]}
          {...injectTestId(`${testID}-modal-button`)}
        >
          <Icon
            name="collapse_medium"
            color={styles.contentButtonText.color}
            style={isOpened && styles.contentRotateButton}
          />
          <Text style={styles.contentButtonText}>{translate('FloorPlan-View-Sessions-Button')}</Text>
        </Pressable>
      ) : null}
      {entityId && type === 'EXHIBITOR' ? (
        <ContainedButton
          label={translate('FloorPlan-View-Exhibitor-Button')}
          tabIndex={tabIndex}
          onPress={() => onPressExhibitor?.(entityId)}
          style={styles.containedButton}
          testID={`${testID}-exhibitor-modal-button`}
        />
      ) : null}
      {children}
    </View>
  );
}

const layout = StyleSheet.create({ button: { minHeight: 44 } });
