import { useContext } from 'react';
import { useMessageContext, useMessagesContext } from 'stream-chat-expo';
import { TextButton } from '@/components/buttons/TextButton';
import { useLocale } from '@/localization/LocaleContext';
import { ThemeContext } from '@/theme';
import { getDeliveryStatus } from './messageActions';

/** The button below a message that could not be sent. Sends it again. */
export function ResendButton() {
  const { message } = useMessageContext();
  const { retrySendMessage } = useMessagesContext();
  const { translate } = useLocale();
  const { errorOnLight } = useContext(ThemeContext).theme.colors.platform;
  if (getDeliveryStatus(message) !== 'failed') return null;
  return (
    <TextButton
      iconName="blocked_medium"
      label={translate('Messages-Options-Resend')}
      textColor={errorOnLight}
      onPress={() => retrySendMessage(message)}
    />
  );
}
