import { Pressable, type StyleProp, StyleSheet, Text, type TextStyle, type ViewStyle } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { Icon, type IconName } from '../../icons/Icon';

interface Props {
  /**
   * Whether there is a photo. If so, the button is a bar along the photo's lower edge. Otherwise it fills the photo's
   * place.
   */
  hasPhoto: boolean;
  icon: IconName;
  text: string;
  style: StyleProp<ViewStyle>;
  textStyle: TextStyle & { color: string };
  onPress?: () => void;
}

export function PhotoButton({ hasPhoto, icon, text, style, textStyle, onPress }: Props) {
  const { translate } = useLocale();
  const testID = `profile-card-profile-image-${hasPhoto ? 'edit' : 'add'}-btn`;
  return (
    <Pressable
      role="button"
      aria-label={translate(hasPhoto ? 'Profile-Edit-Photo' : 'Profile-Add-Photo')}
      style={[styles.button, hasPhoto ? styles.bar : StyleSheet.absoluteFill, style]}
      onPress={onPress}
      testID={testID}
    >
      <Icon name={icon} color={textStyle.color} style={hasPhoto ? styles.smallIcon : styles.largeIcon} />
      <Text style={textStyle} testID={`${testID}-content`}>
        {text}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', gap: 8 },
  bar: { position: 'absolute', left: 0, right: 0, bottom: 0, minHeight: 42, flexDirection: 'row' },
  smallIcon: { width: 24, height: 24 },
  largeIcon: { width: 36, height: 30 },
});
