import { useState } from 'react';
import { Modal, Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { LocalMessage } from 'stream-chat';
import {
  type MessageActionHandlers,
  useChannelContext,
  useChatContext,
  useMessagesContext,
} from 'stream-chat-expo';
import { Icon, type IconName } from '@/components/icons/Icon';
import { ConfirmationModal } from '@/components/modals/ConfirmationModal';
import { useCloseOnScreenBlur } from '@/components/overlays/useCloseOnScreenBlur';
import { injectTestId } from '@/components/testIds';
import { useThemedStyles } from '@/components/useThemedStyles';
import { useLocale } from '@/localization/LocaleContext';
import type { TextKey } from '@/localization/textKey';
import { Logger } from '@/services/logging/logger';
import { type AppTheme, getTextColorOnDarkOrLight, useStylesContext } from '@/theme';
import { OverlayReactionList } from '../reactions/OverlayReactionList';
import { chatTestIds } from '../testIds';
import { deleteMessage, discardUnsent } from './deleteMessage';
import {
  getDeliveryStatus,
  getMenuActions,
  type MenuAction,
  type MessageActionsList,
} from './messageActions';

export interface LongPressedMessage {
  message: LocalMessage;
  handlers: MessageActionHandlers;
  /** Distance between the finger and the top of the window, in points. */
  y?: number;
}

interface Props extends LongPressedMessage {
  actionsList?: MessageActionsList;
  onReply?: (message: LocalMessage) => void;
  onEdit: (message: LocalMessage) => void;
  onClose: () => void;
}

const MENU_ROWS: Record<MenuAction, { icon: IconName; title: TextKey }> = {
  edit: { icon: 'edit_medium', title: 'Messages-Options-Edit' },
  copy: { icon: 'copy_medium', title: 'Messages-Options-Copy' },
  delete: { icon: 'trash_medium', title: 'Messages-Options-Delete' },
  reply: { icon: 'reply_medium', title: 'Chat-Options-Reply' },
  resend: { icon: 'send_message', title: 'Messages-Options-Resend' },
};

const ROW_HEIGHT = 48;
const MARGIN = 16;

const logger = new Logger('MessageMenu');

const themedStyles = (theme: AppTheme) =>
  StyleSheet.create({
    backdrop: { ...StyleSheet.absoluteFill, backgroundColor: getTextColorOnDarkOrLight(theme, false, 50) },
    menu: { position: 'absolute', left: MARGIN, right: MARGIN, gap: 8 },
    card: { maxWidth: '100%', borderRadius: 16, backgroundColor: theme.colors.base },
    text: { ...theme.text.body1, color: theme.colors.platform.onLight },
    quote: { marginHorizontal: MARGIN, marginVertical: 8 },
    action: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      minWidth: 200,
      minHeight: ROW_HEIGHT,
      paddingHorizontal: MARGIN,
    },
  });

/**
 * The menu that opens after a long press on a message, with reactions and actions. The menu of stream-chat-expo 9
 * doesn't work in browsers.
 */
export function MessageMenu({ message, handlers, y = 0, actionsList, onReply, onEdit, onClose }: Props) {
  const { translate } = useLocale();
  const { client } = useChatContext();
  const styles = useThemedStyles(themedStyles);
  const actionStyles = useStylesContext().styles.messaging.messageAction;
  const insets = useSafeAreaInsets();
  const room = useWindowDimensions().height - insets.bottom - MARGIN;
  const [height, setHeight] = useState(0);
  const [isDeleting, setIsDeleting] = useState(false);
  useCloseOnScreenBlur(onClose);
  const isMine = message.user?.id === client.userID;
  const actions = getMenuActions(message, isMine, actionsList);
  const side = useMessagesContext().forceAlignMessages || (isMine ? 'right' : 'left');

  function choose(action: MenuAction): void {
    if (action === 'delete') {
      setIsDeleting(true);
      return;
    }
    onClose();
    if (action === 'edit') onEdit(message);
    else if (action === 'copy') handlers.copyMessage();
    else if (action === 'reply') onReply?.(message);
    else void handlers.resendMessage();
  }

  const menu = (
    <>
      <Pressable
        role="button"
        aria-label={translate('Modal-Close-Button-Accessibility')}
        onPress={onClose}
        style={styles.backdrop}
      />
      <View
        {...injectTestId(chatTestIds.MESSAGE_MENU)}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        style={[
          styles.menu,
          {
            top: Math.max(Math.min(y - 2 * ROW_HEIGHT, room - height), insets.top + MARGIN),
            alignItems: side === 'right' ? 'flex-end' : 'flex-start',
            opacity: height ? 1 : 0,
            pointerEvents: 'box-none',
          },
        ]}
      >
        {getDeliveryStatus(message) === 'delivered' && (
          <OverlayReactionList
            ownReactionTypes={message.own_reactions?.map(({ type }) => type) ?? []}
            onToggle={(type) => {
              onClose();
              void handlers.toggleReaction(type);
            }}
          />
        )}
        {message.text ? (
          <View style={styles.card}>
            <Text numberOfLines={4} maxFontSizeMultiplier={2} style={[styles.text, styles.quote]}>
              {message.text.trim()}
            </Text>
          </View>
        ) : null}
        <View style={styles.card}>
          {actions.map((action) => (
            <Pressable key={action} role="button" onPress={() => choose(action)} style={styles.action}>
              <Icon name={MENU_ROWS[action].icon} color={actionStyles.icon.color} />
              <Text maxFontSizeMultiplier={2} style={[styles.text, actionStyles.title]}>
                {translate(MENU_ROWS[action].title)}
              </Text>
            </Pressable>
          ))}
        </View>
      </View>
    </>
  );

  // The menu and the confirmation share one `Modal`, since iOS doesn't present a second one while the first is closing.
  return (
    <Modal transparent statusBarTranslucent aria-label={translate('Universal-Menu')} onRequestClose={onClose}>
      {isDeleting ? <DeleteConfirmation message={message} onClose={onClose} /> : menu}
    </Modal>
  );
}

/** Asks whether to delete the message. Stays open if the deletion fails, so that the user can try again. */
function DeleteConfirmation({ message, onClose }: Pick<Props, 'message' | 'onClose'>) {
  const { translate } = useLocale();
  const { channel } = useChannelContext();
  const [isBusy, setIsBusy] = useState(false);

  async function remove(): Promise<void> {
    setIsBusy(true);
    try {
      if (getDeliveryStatus(message) === 'failed') discardUnsent(channel, message);
      else await deleteMessage(channel, message);
      onClose();
    } catch (error) {
      logger.warn(`Could not delete a message: ${error}`);
      setIsBusy(false);
    }
  }

  return (
    <View {...injectTestId(chatTestIds.DELETE_CONFIRMATION)} style={StyleSheet.absoluteFill}>
      <ConfirmationModal
        headerText={translate('Messages-DeleteModal-Title')}
        bodyText={translate('Messages-DeleteModal-Body')}
        options={[
          { label: translate('Messages-DeleteModal-Cancel'), onPress: onClose },
          { label: translate('Messages-DeleteModal-Confirm'), onPress: remove, loading: isBusy },
        ]}
      />
    </View>
  );
}
