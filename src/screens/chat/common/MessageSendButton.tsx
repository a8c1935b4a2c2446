import { StyleSheet } from 'react-native';
import {
  useAttachmentManagerState,
  useMessageComposerHasSendableData,
  useMessageInputContext,
  useThreadContext,
} from 'stream-chat-expo';
import { ButtonSize } from '@/components/buttons/buttonStyles';
import { FAB } from '@/components/buttons/FAB';
import { usePressAfterAutocorrection } from '@/components/textInputs/usePressAfterAutocorrection';
import { useLocale } from '@/localization/LocaleContext';
import { useNetInfo } from '@/services/network';
import { chatTestIds } from '../testIds';

export function MessageSendButton() {
  const { translate } = useLocale();
  const { sendMessage } = useMessageInputContext();
  const hasContent = useMessageComposerHasSendableData();
  // stream-chat-expo 9 would send the message without the pictures that could not be uploaded, and drop those.
  const { failedUploadsCount } = useAttachmentManagerState();
  // Nobody could read the reply, since the thread of a deleted message can't be opened.
  const isThreadDeleted = useThreadContext().thread?.type === 'deleted';
  const { isInternetReachable } = useNetInfo();
  const send = usePressAfterAutocorrection(() => void sendMessage());
  return (
    <FAB
      size={ButtonSize.SMALL}
      iconName="send_message"
      accessibilityLabel={translate('Send-Message-Accessibility')}
      disabled={!hasContent || failedUploadsCount > 0 || isThreadDeleted || !isInternetReachable}
      onPress={send}
      style={styles.button}
      iconOverrideStyles={styles.icon}
      testID={chatTestIds.SEND_BUTTON}
    />
  );
}

const styles = StyleSheet.create({
  button: { width: 32, height: 32, minWidth: 32, margin: 8, alignSelf: 'flex-end' },
  icon: { width: 18, height: 18 },
});
