import { type GestureResponderEvent, Text, type TextProps } from 'react-native';
import { isSafeLink, openLink } from './openLink';
import { useLinkPress } from './useLinkPress';

interface Props extends TextProps {
  url: string;
  /** Called when the link is pressed, instead of opening `url`. */
  open?: () => unknown;
}

/** A link inside a text. In browsers it renders as an `<a>` element, so that the keyboard reaches it, too. */
export function LinkText({ url, open = () => openLink(url), ...textProps }: Props) {
  const pressLink = useLinkPress();
  const press = (event: GestureResponderEvent) => {
    event.preventDefault();
    pressLink(open);
  };
  return (
    <Text accessibilityRole="link" {...(isSafeLink(url) && { href: url })} {...textProps} onPress={press} />
  );
}
