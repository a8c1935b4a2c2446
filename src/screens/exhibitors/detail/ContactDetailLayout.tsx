import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LightSurfaceThemeProvider } from '@/components/blocks/BlockThemeProvider';
import { CollapsibleScrollView } from '@/components/collapsible/CollapsibleScrollView';
import type { HeaderBindings } from '@/components/screen/AnimatedScreen';
import { useStylesContext } from '@/theme';

interface Props extends HeaderBindings {
  onRefresh: () => Promise<unknown>;
  children: ReactNode;
}

export function ContactDetailLayout({ children, ...scrolling }: Props) {
  const styles = useStylesContext().styles.screens.contactDetail;
  return (
    <CollapsibleScrollView {...scrolling} style={styles.container} testID="contact-detail-screen">
      <LightSurfaceThemeProvider>
        <View style={layout.page}>{children}</View>
      </LightSurfaceThemeProvider>
    </CollapsibleScrollView>
  );
}

const layout = StyleSheet.create({ page: { paddingBottom: 24 } });
