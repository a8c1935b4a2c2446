import type { ReactNode } from 'react';
import { View } from 'react-native';
import { PrimaryThemeProvider } from '@/components/blocks/BlockThemeProvider';
import { CloseButton } from '@/components/headers/HeaderButton';
import { AnimatedScreen } from '@/components/screen/AnimatedScreen';
import { KeyboardAwareScrollView } from '@/components/scrolling/KeyboardAwareScrollView';
import { AlwaysVisibleOfflineSnackbar } from '@/components/snackbar/OfflineSnackbar';
import { centeredColumn } from '@/components/tabletLayout';
import { useLoginScreenStyles } from './useLoginScreenStyles';

interface ColumnProps {
  isOffline?: boolean;
  children: ReactNode;
}

/**
 * The scrollable column of a login form. It limits the form's width on tablets, and keeps the fields above the
 * keyboard.
 */
export function LoginColumn({ isOffline, children }: ColumnProps) {
  const { base } = useLoginScreenStyles();
  return (
    <KeyboardAwareScrollView
      contentContainerStyle={[base.scrollContainer, centeredColumn]}
      snackbar={isOffline ? AlwaysVisibleOfflineSnackbar : undefined}
    >
      {children}
    </KeyboardAwareScrollView>
  );
}

interface Props extends ColumnProps {
  hasBackButton?: boolean;
  onClosePress?: () => void;
}

/**
 * A login step with its header. The background is the event's primary colour, and the controls use colours that match
 * it.
 */
export function LoginPage({ hasBackButton = false, onClosePress, isOffline, children }: Props) {
  const { base } = useLoginScreenStyles();
  return (
    <AnimatedScreen
      headerLeftHidden={!hasBackButton}
      headerRight={onClosePress && <CloseButton onPress={onClosePress} />}
    >
      {({ headerHeight }) => (
        <View style={[base.container, { paddingTop: headerHeight }]}>
          <LoginColumn isOffline={isOffline}>
            <PrimaryThemeProvider>{children}</PrimaryThemeProvider>
          </LoginColumn>
        </View>
      )}
    </AnimatedScreen>
  );
}
