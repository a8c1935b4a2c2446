import { NavigationContainer, NavigationIndependentTree } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type ReactNode, useContext } from 'react';
import { Text, View } from 'react-native';
import { CollapsibleScrollView } from '@/components/collapsible/CollapsibleScrollView';
import type { HeaderBindings } from '@/components/screen/AnimatedScreen';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { ThemeContext } from '@/theme';
import type { SampleTexts } from './sampleTexts';

const Stack = createNativeStackNavigator();

const OVERLAYS = ['ModalContent', 'FromTopModalContent'] as const;

const Overlay = () => useNavigationParams(...OVERLAYS).modalContent;

/** Frame for an example that is a whole screen. Its navigator lets the example open menus and photos. */
export function SampleScreen({ height = 300, children }: { height?: number; children: ReactNode }) {
  return (
    <View style={{ height, overflow: 'hidden' }}>
      <NavigationIndependentTree>
        <NavigationContainer documentTitle={{ enabled: false }}>
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            <Stack.Screen name="Sample">{() => children}</Stack.Screen>
            {OVERLAYS.map((name) => (
              <Stack.Screen
                key={name}
                name={name}
                component={Overlay}
                options={{ presentation: 'transparentModal' }}
              />
            ))}
          </Stack.Navigator>
        </NavigationContainer>
      </NavigationIndependentTree>
    </View>
  );
}

export function Paragraphs({ texts, count }: { texts: SampleTexts; count: number }) {
  const { text, colors } = useContext(ThemeContext).theme;
  return Array.from({ length: count }, (_, index) => index + 1).map((number) => (
    <Text key={number} style={[text.body1, { color: colors.fontBase, margin: 24 }]}>
      {number}. {texts.paragraph}
    </Text>
  ));
}

/** Sample text to scroll below a header. */
export function SampleBody({ texts, ...bindings }: HeaderBindings & { texts: SampleTexts }) {
  return (
    <CollapsibleScrollView {...bindings} tabIndex={0}>
      <Paragraphs texts={texts} count={8} />
    </CollapsibleScrollView>
  );
}
