import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { LightSurface } from '@/components/blocks/LightSurface';
import { ContainedButton } from '@/components/buttons/ContainedButton';
import { injectTestId } from '@/components/testIds';
import { useThemedStyles } from '@/components/useThemedStyles';
import { useLocale } from '@/localization/LocaleContext';
import type { AppTheme } from '@/theme';

interface Props {
  openLogin: () => void;
  containerStyle?: StyleProp<ViewStyle>;
}

const textStyles = ({ text, colors }: AppTheme) =>
  StyleSheet.create({
    header: {
      ...text.h1,
      color: colors.fontBase,
      fontSize: 34,
      lineHeight: 41,
      fontWeight: '500',
      textAlign: 'center',
    },
    body: { ...text.h5, color: colors.fontSoft, textAlign: 'center', marginTop: 16, marginBottom: 32 },
  });

function Invitation({ openLogin }: Props) {
  const { translate } = useLocale();
  const themed = useThemedStyles(textStyles);
  return (
    <View style={styles.invitation}>
      <Text {...injectTestId('Locked-Community-Block-Header')} role="heading" style={themed.header}>
        {translate('Community-LockedBlock-Header')}
      </Text>
      <Text {...injectTestId('Locked-Community-Block-Body')} style={themed.body}>
        {translate('Community-LockedBlock-Body')}
      </Text>
      <ContainedButton
        label={translate('Universal-Login-Button')}
        onPress={() => openLogin()}
        testID="Locked-Community-Block-login-Button"
      />
    </View>
  );
}

/** Asks users who aren't logged in to log in. */
export function LockedCommunityScreen({ openLogin, containerStyle }: Props) {
  return (
    <LightSurface style={containerStyle}>
      <Invitation openLogin={openLogin} />
    </LightSurface>
  );
}

const styles = StyleSheet.create({
  invitation: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32 },
});
