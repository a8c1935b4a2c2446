/*
 * Renders the link below a message that opens its thread, labelled with the number of replies. At
 * a service count of 0, nothing is requested or rendered. Otherwise the replies are requested on
 * each focus, and the link appears once they have been counted.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useContext, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Channel } from 'stream-chat';
import { useMessageContext } from 'stream-chat-expo';
import { ButtonSize } from '@/components/buttons/buttonStyles';
import { TextButton } from '@/components/buttons/TextButton';
import { useLocale } from '@/localization/LocaleContext';
import { Logger } from '@/services/logging/logger';
import { discussionTestIds } from '../testIds';
import { countReplies } from './messageRules';
import { OpenThreadContext } from './OpenThreadContext';

const logger = new Logger('ChatMessageReplies');

/**
 * Returns the number of replies without deleted ones. If the replies can't be loaded, it is the service's number, which
 * includes deleted ones.
 */
function useReplyCount(channel: Channel, messageId: string, serviceCount: number): number {
  const [count, setCount] = useState(0);
  useFocusEffect(
    useCallback(() => {
      if (serviceCount === 0) return;
      // Becomes false on blur or when a dependency changes, so a late response can't overwrite the
      // count of a newer request.
      let isCurrent = true;
      // The response may hold only some of the replies, so the deleted ones among them are taken
      // off the service's number: 45 in total with 2 deleted ones loaded gives 43.
      channel.getReplies(messageId, {}).then(
        ({ messages }) => isCurrent && setCount(countReplies(messages, serviceCount)),
        (error) => {
          logger.info(`Could not count the replies: ${error}`);
          if (isCurrent) setCount(serviceCount);
        },
      );
      return () => {
        isCurrent = false;
      };
    }, [channel, messageId, serviceCount]),
  );
  // Gives 0 as soon as the service's number is 0, although `count` may still hold an earlier
  // result, which the effect doesn't reset.
  return serviceCount && count;
}

export function ChatMessageReplies() {
  const { message, channel } = useMessageContext();
  const { translate } = useLocale();
  const openThread = useContext(OpenThreadContext);
  const replyCount = useReplyCount(channel, message.id, message.reply_count ?? 0);
  if (replyCount === 0) return null;
  return (
    <View style={styles.link}>
      <TextButton
        leftAlign
        size={ButtonSize.MEDIUM}
        label={translate('Chat-Thread-Reply', { replyCount })}
        onPress={() => openThread?.(message)}
        testID={discussionTestIds.REPLIES}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: 20 },
});
