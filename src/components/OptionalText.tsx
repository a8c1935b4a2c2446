import { Text, type TextProps } from 'react-native';
import { resolveTestId } from './testIds';

/** A text that renders nothing if it is empty. */
export function OptionalText({ children, testID, ...others }: TextProps & { children?: string | null }) {
  if (!children) return null;
  return (
    <Text {...resolveTestId({ testID })} {...others}>
      {children}
    </Text>
  );
}
