import { Pressable, StyleSheet, Text } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { Icon } from '../icons/Icon';

export function NoProfileImage({ onPress }: { onPress: () => void }) {
  const { translate } = useLocale();
  const styles = useStylesContext().styles.navigation.header.profileHeaderZeroState;
  return (
    <Pressable
      role="button"
      style={[styles.container, layout.tile]}
      onPress={onPress}
      testID="profile-add-photo"
    >
      <Icon name="photo_medium" style={styles.icon} />
      <Text style={styles.text}>{translate('ProfileScreen-No-ProfilePhoto-Text')}</Text>
    </Pressable>
  );
}

const layout = StyleSheet.create({ tile: { flex: 1 } });
