import { Text, type TextProps } from 'react-native';
import { resolveTestId } from './testIds';

/** A text of a card or row that is left out while it is empty. */
export function OptionalText({ children, testID, ...others }: TextProps & { children?: string | null }) {
  if (!children) return null;
  return (
    <Text {...resolveTestId({ testID })} {...others}>
      {children}
    </Text>
  );
}
