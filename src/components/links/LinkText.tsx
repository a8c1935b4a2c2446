import { type GestureResponderEvent, Text, type TextProps } from 'react-native';
import { isSafeLink, openLink } from './openLink';
import { useLinkPress } from './useLinkPress';

interface Props extends TextProps {
  url: string;
  /** What a press does instead of opening the address. */
  open?: () => unknown;
}

/** A link inside a text. In the browser it is a real one, which the keyboard reaches too. */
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
