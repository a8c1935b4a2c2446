/*
 * Builds the notices that take the place of a chat. The fixed ones only choose a picture and text
 * keys, and `Notice` translates these and hands them to `EmptyStateFull`. The notice for a chat
 * that hasn't opened yet bypasses `Notice`, because its subtitle needs a date and a time filled
 * in.
 */
import { EmptyStateFull } from '@/components/states/EmptyStateFull';
import { useLocale } from '@/localization/LocaleContext';
import type { TextKey } from '@/localization/textKey';

interface Props {
  testID?: string;
}

interface NoticeProps extends Props {
  picture: string;
  /**
   * `Notice` translates this key and the subtitle's without parameters, so a text with values to
   * fill in can't be passed this way.
   */
  title: TextKey;
  subtitle: TextKey;
  /**
   * If it is omitted, `action` is undefined, too, so the retry label is never passed without a
   * handler.
   */
  onRetry?: () => void;
}

function Notice({ picture, title, subtitle, onRetry, testID }: NoticeProps) {
  const { translate } = useLocale();
  return (
    <EmptyStateFull
      illustrationKey={picture}
      title={translate(title)}
      subtitle={translate(subtitle)}
      action={onRetry && { label: translate('Universal-Error-Retry'), onPress: onRetry }}
      testID={testID}
    />
  );
}

export const ChatErrorScreen = ({
  onRetry,
  testID = 'chat-error-screen',
}: Pick<NoticeProps, 'onRetry' | 'testID'>) => (
  <Notice
    picture="settings"
    title="Chat-GeneralErrorState-Title"
    subtitle="Chat-GeneralErrorState-Body"
    onRetry={onRetry}
    testID={testID}
  />
);

export const ChatSetupPlaceholder = ({ testID = 'chat-setup' }: Props) => (
  <Notice picture="chatBusyPlaceholder" title="Chat-Busy-Title" subtitle="Chat-Busy-Body" testID={testID} />
);

export const ChatEmptyMessageState = () => (
  <Notice
    picture="messages_placeholder"
    title="Chat-EmptyMessage-Title"
    subtitle="Chat-EmptyMessage-Body"
    testID="chat-empty-message-state"
  />
);

export const ChatClosedState = () => (
  <Notice
    picture="calender_background"
    title="Chat-Closed-Title"
    subtitle="Chat-Closed-Subtitle"
    testID="chat-closed-state"
  />
);

/**
 * The same start is formatted twice, once as weekday, month and day and once as hour and minute.
 * The year is left out.
 */
export function ChatNotOpenYetEmptyState({ startDateTime }: { startDateTime: string }) {
  const { translate, formatDate, formatTime } = useLocale();
  return (
    <EmptyStateFull
      illustrationKey="calender_background"
      title={translate('Chat-NotOpenYet-Title')}
      subtitle={translate('Chat-NotOpenYet-Subtitle', {
        date: formatDate(startDateTime, { weekday: 'long', month: 'long', day: 'numeric' }),
        time: formatTime(startDateTime, { hour: 'numeric', minute: 'numeric' }),
      })}
      testID="chat-not-open-yet-empty-state"
    />
  );
}
