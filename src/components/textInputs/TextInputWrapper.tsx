import { type RefObject, useContext, useEffect } from 'react';
import {
  Pressable,
  type StyleProp,
  TextInput,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { ModalShownContext } from '../overlays/ModalShownContext';
import { resolveTestId } from '../testIds';

export interface TextInputWrapperProps extends TextInputProps {
  ref: RefObject<TextInput | null>;
  additionalStyle?: StyleProp<TextStyle>;
  /** Style of the area around the input, which focuses the input when it is pressed. Only on Android. */
  wrapperStyle?: StyleProp<ViewStyle>;
}

/** React Native's `TextInput`, which takes the focus whenever `autoFocus` turns true. */
export function TextInputWrapper({
  ref,
  testID,
  style,
  additionalStyle,
  wrapperStyle,
  autoFocus = false,
  maxLength,
  ...others
}: TextInputWrapperProps) {
  const takesFocus = useContext(ModalShownContext) && autoFocus;
  useEffect(() => {
    if (takesFocus) ref.current?.focus();
  }, [takesFocus, ref]);

  const isAndroid = operatingSystem === 'android';
  const input = (
    <TextInput
      {...others}
      // iOS refuses to shorten a text that is longer than `maxLength`, such as a stored one, and Android cuts it off.
      maxLength={maxLength && Math.max(maxLength, others.value?.length ?? 0)}
      // The effect alone isn't enough: phones don't open the keyboard for a field that isn't attached to a window yet.
      // With `autoFocus`, React Native focuses the field once it is attached.
      autoFocus={takesFocus}
      {...resolveTestId({ testID })}
      ref={ref}
      style={[style, additionalStyle, isAndroid && { flex: 0 }]}
    />
  );
  if (!isAndroid) return input;
  return (
    <Pressable accessible={false} onPress={() => ref.current?.focus()} style={wrapperStyle}>
      {input}
    </Pressable>
  );
}
