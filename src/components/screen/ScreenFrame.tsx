import { type ReactNode, useContext } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ThemeContext } from '@/theme';
import { injectTestId } from '../testIds';

interface Props {
  hasHeader?: boolean;
  children: ReactNode;
}

/** The container of a screen's body and header. */
export function ScreenFrame({ hasHeader = true, children }: Props) {
  const { base: backgroundColor } = useContext(ThemeContext).theme.colors;
  const { top } = useSafeAreaInsets();
  return (
    <View
      {...injectTestId('screen-container')}
      style={{ flex: 1, backgroundColor, marginTop: hasHeader ? top : 0 }}
    >
      {children}
    </View>
  );
}
