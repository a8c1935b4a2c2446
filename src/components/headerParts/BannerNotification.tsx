import { useContext } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { getTextColor, ThemeContext, useStylesContext } from '@/theme';

type Action = { isActionable: true; onPress: () => void; buttonText: string } | { isActionable?: false };

type Notice = Action & {
  text: string;
  additionalText?: string;
  /** The opacity of the text color that tints the background of the banner, in percent. */
  opacity?: { background: number };
};

/**
 * A tinted strip with a notice. `backgroundColor` is the color behind the strip. Only the component gallery shows it.
 */
export function BannerNotification(props: Notice & { backgroundColor: string }) {
  const { backgroundColor, text, additionalText, opacity } = props;
  const { theme } = useContext(ThemeContext);
  const look = useStylesContext().styles.bannerNotification;
  const color = getTextColor(theme, backgroundColor);
  const veil = getTextColor(theme, backgroundColor, opacity?.background ?? 10);

  return (
    <View style={[look.container, { backgroundColor: veil }]}>
      <View style={[look.textContainer, props.isActionable ? styles.besideButton : styles.alone]}>
        <Text numberOfLines={2} style={[look.text, styles.text, { color }]}>
          {text}
          {additionalText ? <Text style={[look.additionalText, { color }]}> {additionalText}</Text> : null}
        </Text>
      </View>
      {props.isActionable && (
        <Pressable role="button" hitSlop={12} onPress={props.onPress} style={[look.button, styles.button]}>
          <Text style={[{ color }, look.buttonText]}>{props.buttonText}</Text>
        </Pressable>
      )}
    </View>
  );
}

/** A `BannerNotification` on the color of the header. */
export function HeaderBannerNotification(props: Notice & { backgroundColor?: string }) {
  const { background } = useStylesContext().styles.navigation.header;
  return (
    <BannerNotification {...props} backgroundColor={props.backgroundColor ?? background.backgroundColor} />
  );
}

const styles = StyleSheet.create({
  alone: { flexShrink: 1, marginHorizontal: 16 },
  besideButton: { flexShrink: 1, marginLeft: 16 },
  text: { flexShrink: 1 },
  button: { maxWidth: '45%', minHeight: 44, justifyContent: 'center' },
});
