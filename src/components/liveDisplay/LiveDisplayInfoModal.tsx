import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { useStylesContext } from '@/theme';
import type { ScreenNavigation } from '../navigationHooks';
import { Lightbox } from '../overlays/Lightbox';
import { centeredColumn } from '../tabletLayout';
import { injectTestId } from '../testIds';

export interface LiveDisplayInfoRow {
  id: string;
  label: string;
  content: string;
}

function TextContentModal({ onDismiss, children }: { onDismiss: () => void; children: ReactNode }) {
  const { container } = useStylesContext().styles.modals.textContent;
  return (
    <Lightbox onDismiss={onDismiss}>
      <View style={[container, centeredColumn]}>{children}</View>
    </Lightbox>
  );
}

function TextContentItem({ id, label, content, testID }: LiveDisplayInfoRow & { testID: string }) {
  const { labelText, contentText } = useStylesContext().styles.modals.textContent;
  return (
    <View accessible role="group" aria-label={`${label}, ${content}`}>
      <Text {...injectTestId(`${testID}-label-${id}`)} style={labelText}>
        {label}
      </Text>
      <Text {...injectTestId(`${testID}-${id}`)} selectable style={contentText}>
        {content}
      </Text>
    </View>
  );
}

interface Props {
  navigation: Pick<ScreenNavigation, 'goBack'>;
  modalInfo: readonly LiveDisplayInfoRow[];
}

/** Shows moderators the details for setting up the live display in a room. The texts can be selected and copied. */
export const LiveDisplayInfoModal = ({ navigation, modalInfo }: Props) => (
  <TextContentModal onDismiss={() => navigation.goBack()}>
    {modalInfo.map((row) => (
      <TextContentItem key={row.id} {...row} testID="display-url-modal" />
    ))}
  </TextContentModal>
);
