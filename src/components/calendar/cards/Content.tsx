import { Text, type TextProps } from 'react-native';
import { resolveTestId } from '../../testIds';

export const CALENDAR_CARD_MAX_FONT_SCALE = 1.5;

interface Props extends Pick<TextProps, 'style' | 'onTextLayout' | 'testID'> {
  text: string;
  maxNumberOfLines?: number;
}

/** A text in a calendar card. Screen readers skip it, because they read out the label of the card. */
export function Content({ text, maxNumberOfLines = 1, testID, ...others }: Props) {
  return (
    <Text
      {...others}
      {...resolveTestId({ testID })}
      accessible={false}
      numberOfLines={maxNumberOfLines}
      maxFontSizeMultiplier={CALENDAR_CARD_MAX_FONT_SCALE}
    >
      {text}
    </Text>
  );
}
