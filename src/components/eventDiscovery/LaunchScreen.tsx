import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLocale } from '@/localization/localeContext';
import { IconButton } from '../buttons/IconButton';
import { resolveTestId } from '../testIds';
import { LandingPageBackground } from './LandingPageBackground';

interface Props {
  testID: string;
  onClosePress: () => void;
  children: ReactNode;
}

const TOUCH_SLOP = 17;

/** The frame of what people see in place of an event that is not open yet, or can't be. */
export function LaunchScreen({ testID, onClosePress, children }: Props) {
  const { translate } = useLocale();
  const { top } = useSafeAreaInsets();
  return (
    <LandingPageBackground style={styles.screen}>
      <View style={[styles.header, { paddingTop: top + 16 }]}>
        <IconButton
          iconName="close_medium"
          hitSlop={TOUCH_SLOP}
          aria-label={translate('LoginScreens-CloseButton-Accessibility')}
          onPress={onClosePress}
          {...resolveTestId({ testID }, '-close-button')}
        />
      </View>
      <View style={styles.content}>{children}</View>
    </LandingPageBackground>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  header: { alignItems: 'flex-end', paddingHorizontal: 24 },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 40, gap: 16 },
});
