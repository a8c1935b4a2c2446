import { StyleSheet, View } from 'react-native';
import { ProfileScreenPlaceholder } from '@/components/placeholders/ProfileScreenPlaceholder';
import { useStylesContext } from '@/theme';

export function ProfileEditScreenPlaceholder() {
  const { backgroundColor } = useStylesContext().styles.placeholders.screens.profileScreen;
  return (
    <ProfileScreenPlaceholder>
      <View style={[styles.card, { backgroundColor }]} />
    </ProfileScreenPlaceholder>
  );
}

const styles = StyleSheet.create({
  card: {
    width: '88%',
    height: 350,
    alignSelf: 'center',
    marginBottom: 24,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
  },
});
