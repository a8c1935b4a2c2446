import { useContext, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { getTextColor, ThemeContext, useStylesContext } from '@/theme';
import { pressOnSpace } from '../buttons/pressOnSpace';
import { usePressed } from '../buttons/usePressed';
import { Icon } from '../icons/Icon';
import { injectTestId } from '../testIds';
import { useCardAccent } from './useCardAccent';

const MAX_FONT_SCALE = 2;

interface Props {
  id: string;
  /** Letter or number of the choice, such as "A.". */
  position: string;
  label: string;
  /** If undefined, the choice can't be selected. */
  onPress?: (id: string) => void;
  isSelected?: boolean;
  isDisabled?: boolean;
  testID?: string;
}

export function PollChoice({
  id,
  position,
  label,
  onPress,
  isSelected = false,
  isDisabled = false,
  testID = 'poll-choice',
}: Props) {
  const { theme } = useContext(ThemeContext);
  const { choice, selectItem } = useStylesContext().styles.cards.pollCard;
  const { icon, ...texts } = selectItem.radioButton;
  const backgroundColor = useCardAccent(icon.selected.backgroundColor);
  const { isPressed, pressHandlers } = usePressed();
  const [lineHeight, setLineHeight] = useState(StyleSheet.flatten(texts.label.base).lineHeight);
  const isMarked = isSelected || isPressed;
  const press = onPress && (() => onPress(id));

  return (
    <View
      {...injectTestId(`${testID}-container`)}
      style={[choice.container, isPressed && choice.containerActive]}
    >
      <View aria-hidden style={selectItem.container}>
        <View
          {...injectTestId(`${testID}-radio-button-${isMarked ? 'activate' : 'deactivate'}`)}
          style={[
            icon.base,
            isMarked && [icon.selected, { backgroundColor }],
            isDisabled && icon.disabled,
            isDisabled && isSelected && icon.disabledSelected,
            lineHeight ? { top: (lineHeight - icon.base.height) / 2 } : undefined,
          ]}
        >
          {isMarked && (
            <Icon
              {...injectTestId(`${testID}-radio-button-icon`)}
              name="checkmark_small"
              color={getTextColor(theme, backgroundColor)}
            />
          )}
        </View>
        <Text
          {...injectTestId(`${testID}-position`)}
          maxFontSizeMultiplier={MAX_FONT_SCALE}
          style={[texts.position.base, isMarked && texts.position.selected]}
        >
          {position}
        </Text>
        <Text
          {...injectTestId(`${testID}-label`)}
          maxFontSizeMultiplier={MAX_FONT_SCALE}
          onTextLayout={({ nativeEvent }) => setLineHeight(nativeEvent.lines[0]?.height || lineHeight)}
          style={[texts.label.base, isMarked && texts.label.selected]}
        >
          {label}
        </Text>
      </View>
      <Pressable
        {...injectTestId(testID)}
        {...(press && !isDisabled && { ...pressHandlers, ...pressOnSpace(press), onPress: press })}
        role="radio"
        aria-label={`${position}. ${label}`}
        aria-checked={isMarked}
        disabled={isDisabled}
        style={selectItem.touchable}
      />
    </View>
  );
}
