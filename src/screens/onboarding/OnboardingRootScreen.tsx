import { useContext, useState } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { ContainedButton } from '@/components/buttons/ContainedButton';
import { TextButton } from '@/components/buttons/TextButton';
import { Photo } from '@/components/images/Photo';
import { centeredColumn } from '@/components/tabletLayout';
import { useThemedStyles } from '@/components/useThemedStyles';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { OnboardingContext, OnboardingWrapper, wizardStyles } from './OnboardingWrapper';
import { useSharedData } from './sharedData';

/** Content that is lower than this share of the window's height fits without scrolling. */
const SHORT_CONTENT = 0.78;

export function OnboardingRootScreen() {
  const sharedData = useSharedData();
  return (
    <OnboardingWrapper defaultCurrentPage={0} sharedData={sharedData}>
      <WelcomeScreen />
    </OnboardingWrapper>
  );
}

function WelcomeScreen() {
  const { userInfo, eventInfo } = useSharedData();
  const { onNextPage, onDone } = useContext(OnboardingContext);
  const { translate } = useLocale();
  const { shadow } = useStylesContext().styles.profiles.profileCard;
  const themed = useThemedStyles(wizardStyles);
  const window = useWindowDimensions();
  const [hasMoreBelow, setHasMoreBelow] = useState(true);
  const forWhom = userInfo.isLoggedIn ? '-LoggedIn' : '';
  const header = translate(`Onboarding-Welcome-Header${forWhom}`);

  return (
    <>
      <ScrollView
        bounces={false}
        contentContainerStyle={styles.content}
        scrollEventThrottle={100}
        onContentSizeChange={(_width, height) => setHasMoreBelow(height >= window.height * SHORT_CONTENT)}
        onScroll={({ nativeEvent: { layoutMeasurement, contentOffset, contentSize } }) =>
          setHasMoreBelow(layoutMeasurement.height + contentOffset.y < contentSize.height)
        }
      >
        <Photo uri={eventInfo.icon} placeholderName="event_icon_on_light" style={styles.icon} />
        <Text role="heading" style={[themed.caption, styles.eventName]}>
          {eventInfo.eventName}
        </Text>
        <Text role="heading" style={[themed.title, styles.centered]}>
          {userInfo.isLoggedIn ? `${header} ${userInfo.userName}!` : header}
        </Text>
        <Text style={[themed.body, styles.centered]}>{translate(`Onboarding-Welcome-Body${forWhom}`)}</Text>
      </ScrollView>
      <View style={hasMoreBelow ? [styles.divider, themed.divider, shadow] : styles.gap} />
      <View style={styles.buttons}>
        <ContainedButton
          label={translate(`Onboarding-Welcome-Primary-Button${forWhom}`)}
          backgroundColor={themed.primary}
          onPress={onNextPage}
        />
        <TextButton
          label={translate(`Onboarding-Welcome-Secondary-Button${forWhom}`)}
          textColor={themed.link}
          onPress={onDone}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 16, padding: 32 },
  icon: { width: 88, height: 88, borderRadius: 44 },
  eventName: { minHeight: 64, textAlign: 'center' },
  centered: { textAlign: 'center' },
  divider: { height: 1 },
  gap: { height: 2 },
  buttons: { ...centeredColumn, gap: 12, padding: 24 },
});
