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
  /** Of the area around the input that focuses it on Android. */
  wrapperStyle?: StyleProp<ViewStyle>;
}

/** The platform's text input, which takes the focus whenever `autoFocus` turns true. */
export function TextInputWrapper({
  ref,
  testID,
  style,
  additionalStyle,
  wrapperStyle,
  autoFocus = false,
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
      // Phones open the keyboard only for a field that has its place in a window.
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
