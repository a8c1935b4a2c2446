/*
 * Puts a tool's content into a collapsible scroll view below a header with the title and a back
 * button. `AnimatedScreen` hands its bindings to the function inside it, and they have to reach
 * the scroll view, which connects the two.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { LightSurfaceThemeProvider } from '@/components/blocks/BlockThemeProvider';
import { CollapsibleScrollView } from '@/components/collapsible/CollapsibleScrollView';
import { NavigationBackButton } from '@/components/headers/HeaderButton';
import { AnimatedScreen } from '@/components/screen/AnimatedScreen';
import { useStyles } from './useStyles';

/** The frame of a tool that opens inside an event. It has its own header, since the event's navigator renders none. */
export function EventToolFrame({
  title,
  onBack,
  children,
}: {
  title: string;
  onBack: () => void;
  children: ReactNode;
}) {
  // This hook runs above the `LightSurfaceThemeProvider` rendered below, so the provider affects
  // components among the children but not the frame's own colours.
  const { backgroundColor, styles } = useStyles();
  return (
    <AnimatedScreen title={title} headerLeft={<NavigationBackButton onPress={onBack} />}>
      {(bindings) => (
        <CollapsibleScrollView {...bindings} style={{ backgroundColor }} keyboardShouldPersistTaps="handled">
          <LightSurfaceThemeProvider>
            <View style={[styles.screenContainer, { gap: 10 }]}>{children}</View>
          </LightSurfaceThemeProvider>
        </CollapsibleScrollView>
      )}
    </AnimatedScreen>
  );
}
