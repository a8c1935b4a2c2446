import { createContext, type ReactNode, useContext } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { ContainedButton } from '@/components/buttons/ContainedButton';
import { IconButton } from '@/components/buttons/IconButton';
import { TextButton } from '@/components/buttons/TextButton';
import { ThemedStatusBar } from '@/components/headers/ThemedStatusBar';
import { useIsFirstRouteInParent, useNavigation } from '@/components/navigationHooks';
import { KeyboardAwareScrollView } from '@/components/scrolling/KeyboardAwareScrollView';
import { centeredColumn } from '@/components/tabletLayout';
import { useThemedStyles } from '@/components/useThemedStyles';
import type { OnboardingStepNumber } from '@/navigation/actions/entryActions';
import { NavigationActions } from '@/navigation/navigationActions';
import { type AppTheme, getTextColor, isColorLight, useStylesContext } from '@/theme';
import type { SharedData } from './sharedData';

/** The numbered pages. The welcome page, page 0, isn't among them. */
const PAGES: OnboardingStepNumber[] = [1, 2, 3, 4];

function useOnboardingData(currentPage: OnboardingStepNumber, sharedData: SharedData, hasError: boolean) {
  const navigation = useNavigation();
  const isFirstRoute = useIsFirstRouteInParent();
  const turn = (by: number) => {
    const page = PAGES.find((candidate) => candidate === currentPage + by);
    if (page) NavigationActions.goToOnboardingStep(page, { sharedData });
  };
  return {
    hasError,
    isFirstPage: currentPage === 1,
    isLastPage: currentPage >= PAGES.length,
    onNextPage: () => turn(1),
    onPrevPage: () => turn(-1),
    onDone: () => {
      // A second press, while the wizard slides away, would also close the event below it.
      if (navigation.isFocused()) NavigationActions.dismissModal(isFirstRoute);
    },
  };
}

const doNothing = () => undefined;

export const OnboardingContext = createContext<ReturnType<typeof useOnboardingData>>({
  hasError: false,
  isFirstPage: false,
  isLastPage: false,
  onNextPage: doNothing,
  onPrevPage: doNothing,
  onDone: doNothing,
});

/**
 * Returns the wizard's styles. Its background is light in every theme, so the text colours are derived from that
 * background.
 */
export function wizardStyles(theme: AppTheme) {
  const { colors, text } = theme;
  const backgroundColor = colors.platform.background1;
  const color = getTextColor(theme, backgroundColor);
  return {
    background: { backgroundColor },
    divider: { backgroundColor: getTextColor(theme, backgroundColor, 25) },
    title: { ...text.h2, color },
    body: { ...text.body1, color },
    caption: { ...text.h6, color },
    primary: colors.primary,
    link: isColorLight(colors.primary) ? color : colors.primary,
  };
}

interface Props {
  defaultCurrentPage: OnboardingStepNumber;
  /** Passed on to the next or previous page. */
  sharedData: SharedData;
  hasError?: boolean;
  children: ReactNode;
}

/** The frame of each page of the wizard, with the page number and the close button. */
export function OnboardingWrapper({
  defaultCurrentPage: page,
  sharedData,
  hasError = false,
  children,
}: Props) {
  const paging = useOnboardingData(page, sharedData, hasError);
  const themed = useThemedStyles(wizardStyles);
  return (
    <OnboardingContext value={paging}>
      <SafeAreaView style={[styles.screen, themed.background]}>
        <ThemedStatusBar backgroundColor={themed.background.backgroundColor} />
        <View style={styles.topRow}>
          <Text style={themed.caption}>{page > 0 ? `${page}/${PAGES.length}` : ''}</Text>
          <IconButton
            iconName="close_medium"
            accessibilityLabel="close"
            tintColor={themed.caption.color}
            onPress={paging.onDone}
          />
        </View>
        <View style={styles.main}>{children}</View>
      </SafeAreaView>
    </OnboardingContext>
  );
}

/** The content of a numbered page, between the frame's top row and the footer. */
export function OnboardingPage({
  title,
  subtitle,
  children,
}: Record<'title' | 'subtitle', string> & { children: ReactNode }) {
  const themed = useThemedStyles(wizardStyles);
  return (
    <KeyboardAwareScrollView tabIndex={0} contentContainerStyle={styles.page}>
      <Text role="heading" style={themed.title}>
        {title}
      </Text>
      <Text style={[themed.body, styles.subtitle]}>{subtitle}</Text>
      {children}
    </KeyboardAwareScrollView>
  );
}

export function OnboardingDefaultFooter({ shadow = false }: { shadow?: boolean }) {
  const { isFirstPage, isLastPage, hasError, onNextPage, onPrevPage, onDone } = useContext(OnboardingContext);
  const { profileCard } = useStylesContext().styles.profiles;
  const themed = useThemedStyles(wizardStyles);
  return (
    <View style={[themed.background, shadow && profileCard.shadow]}>
      <View style={styles.footer}>
        {!isFirstPage && (
          <TextButton label="Back" textColor={themed.body.color} style={styles.back} onPress={onPrevPage} />
        )}
        <ContainedButton
          label={isLastPage ? 'Done' : 'Next'}
          rightIconName={isLastPage ? undefined : 'submit_medium'}
          backgroundColor={themed.primary}
          disabled={hasError}
          style={styles.next}
          onPress={isLastPage ? onDone : onNextPage}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  topRow: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: 24,
    paddingRight: 8,
  },
  // Keeps the footer's shadow from falling onto the area below it.
  main: { flex: 1, overflow: 'hidden' },
  page: { ...centeredColumn, paddingHorizontal: 24, paddingBottom: 32 },
  subtitle: { marginTop: 8, marginBottom: 24 },
  footer: {
    ...centeredColumn,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 24,
    paddingVertical: 16,
  },
  back: { width: '30%' },
  next: { width: '60%', marginLeft: 'auto' },
});
