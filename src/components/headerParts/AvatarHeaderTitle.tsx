import { Text, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { Avatar } from '../avatar/Avatar';
import { useReadableAvatarStyles } from '../avatar/useReadableAvatarStyles';
import { resolveTestId } from '../testIds';

interface Props {
  firstName: string;
  lastName: string;
  profileImage?: string | null;
  testID?: string;
}

/** The avatar and name of a person as the title of a header. */
export function AvatarHeaderTitle({ firstName, lastName, profileImage, testID }: Props) {
  const { translate } = useLocale();
  const look = useStylesContext().styles.headers.avatarHeader.headerTitle;
  const styles = useReadableAvatarStyles(look);
  return (
    <View style={look.container}>
      <Avatar
        size={24}
        firstName={firstName}
        lastName={lastName}
        profileImage={profileImage || undefined}
        contactItemStyle={styles}
        testID={testID && `${testID}-avatar`}
      />
      <Text
        {...resolveTestId({ testID }, '-titleText')}
        numberOfLines={1}
        maxFontSizeMultiplier={2}
        style={look.titleText}
      >
        {translate('Universal-FullName', { firstName, lastName })}
      </Text>
    </View>
  );
}
