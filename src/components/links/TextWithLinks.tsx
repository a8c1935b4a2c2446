import { StyleSheet, Text, type TextProps } from 'react-native';
import { injectTestId } from '../testIds';
import { LinkText } from './LinkText';
import { splitAtLinks } from './splitAtLinks';

interface Props extends Omit<TextProps, 'children'> {
  text?: string;
}

/** A text in which web addresses are links. */
export function TextWithLinks({ text = '', testID = 'text-with-links', ...others }: Props) {
  let end = 0;
  const pieces = splitAtLinks(text).map((piece, index) => {
    end += piece.length;
    if (index % 2 === 0) return piece;
    return (
      <LinkText key={end} url={withScheme(piece)} style={styles.link}>
        {piece}
      </LinkText>
    );
  });
  return (
    <Text {...others} {...injectTestId(testID)}>
      {pieces}
    </Text>
  );
}

const withScheme = (url: string) => (/^https?:\/\//i.test(url) ? url : `https://${url}`);

const styles = StyleSheet.create({ link: { textDecorationLine: 'underline' } });
