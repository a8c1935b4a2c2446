import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useContext, useMemo, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { BlockThemeProvider } from '@/components/blocks/BlockThemeProvider';
import { TextButton } from '@/components/buttons/TextButton';
import { LocaleProvider } from '@/localization/LocaleContext';
import { strings } from '@/localization/strings';
import { getDefaultTheme, getRuntimeConfig, RuntimeConfigProvider, ThemeContext } from '@/theme';
import { families } from './families';
import { type GalleryOptions, parseGalleryOptions } from './galleryOptions';
import { getSampleTexts, type SampleTexts } from './sampleTexts';

const Stack = createNativeStackNavigator<{ Gallery: undefined }>();

function buildConfig({ theme, primary, secondary }: GalleryOptions) {
  const { colors, text } = getDefaultTheme(theme);
  return getRuntimeConfig({
    theme: {
      colors: { ...colors, primary: primary ?? colors.primary, secondary: secondary ?? colors.secondary },
      text,
    },
  });
}

interface PageProps {
  texts: SampleTexts;
  component?: string;
}

function Page({ texts, component }: PageProps) {
  const { colors, text } = useContext(ThemeContext).theme;
  const [family, setFamily] = useState(component);
  const examples = family ? families[family] : undefined;
  return (
    <ScrollView
      testID="gallery-page"
      style={{ backgroundColor: colors.base }}
      contentContainerStyle={styles.page}
    >
      {examples && (
        <View style={styles.back}>
          <TextButton size="small" label="All components" onPress={() => setFamily(undefined)} />
        </View>
      )}
      {examples
        ? Object.entries(examples).map(([title, Example]) => (
            <View key={title} style={styles.example}>
              <Text testID="gallery-title" style={[text.caption1, styles.title, { color: colors.fontSoft }]}>
                {title}
              </Text>
              <Example texts={texts} />
            </View>
          ))
        : Object.keys(families).map((name) => (
            <TextButton key={name} label={name} onPress={() => setFamily(name)} />
          ))}
    </ScrollView>
  );
}

/** Page with examples of all components. The query of its URL selects the theme, the language and more. */
export function Gallery() {
  const [choices] = useState(() => parseGalleryOptions(globalThis.location?.search ?? ''));
  const config = useMemo(() => buildConfig(choices), [choices]);
  const { language, areTextsLong, block, component } = choices;
  return (
    <SafeAreaProvider>
      <LocaleProvider locale={language} stringsDictionary={strings[language]?.()}>
        <RuntimeConfigProvider config={config}>
          <BlockThemeProvider blockColorKey={block}>
            <NavigationContainer documentTitle={{ enabled: false }}>
              <Stack.Navigator screenOptions={{ headerShown: false }}>
                <Stack.Screen name="Gallery">
                  {() => <Page texts={getSampleTexts(language, areTextsLong)} component={component} />}
                </Stack.Screen>
              </Stack.Navigator>
            </NavigationContainer>
          </BlockThemeProvider>
        </RuntimeConfigProvider>
      </LocaleProvider>
    </SafeAreaProvider>
  );
}

const styles = StyleSheet.create({
  page: { paddingVertical: 16 },
  back: { alignItems: 'flex-start', marginHorizontal: 16, marginBottom: 24 },
  example: { marginBottom: 24 },
  title: { marginHorizontal: 16, marginBottom: 8, fontWeight: '400' },
});
