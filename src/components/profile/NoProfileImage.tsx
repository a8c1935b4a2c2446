import { Pressable, StyleSheet, Text } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { Icon } from '../icons/Icon';

export function NoProfileImage({ onPress }: { onPress: () => void }) {
  const { translate } = useLocale();
  const look = useStylesContext().styles.navigation.header.profileHeaderZeroState;
  return (
    <Pressable
      role="button"
      style={[look.container, styles.tile]}
      onPress={onPress}
      testID="profile-add-photo"
    >
      <Icon name="photo_medium" style={look.icon} />
      <Text style={look.text}>{translate('ProfileScreen-No-ProfilePhoto-Text')}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({ tile: { flex: 1 } });
