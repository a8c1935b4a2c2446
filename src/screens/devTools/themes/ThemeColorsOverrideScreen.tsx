import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { restartApp } from '@/platform/shell/restartApp';
import { keyValueStorage } from '@/platform/storage/keyValueStorage';
import { BooleanValueEditor, ToolButton, ToolField, ToolPage, ToolRow } from '../common/controls';
import { attempt, useAsyncValue } from '../common/useAsyncValue';
import { useStyles } from '../common/useStyles';
import { PALETTE_COLORS, type Palette, PRESET_THEME_PALETTES } from './palettes';

const THEME_COLOR_OVERRIDES = 'themeColorOverrides';
const APP_LEVEL_THEME_COLOR_OVERRIDES = 'appLevelThemeColorOverrides';

const SWATCH_BARS = ['primary', 'background', 'mood', 'secondary'] as const;

async function readOverrides(): Promise<{ palette: Palette | null; isAppLevel: boolean }> {
  const [palette, appLevel] = await Promise.all([
    keyValueStorage.getItem(THEME_COLOR_OVERRIDES),
    keyValueStorage.getItem(APP_LEVEL_THEME_COLOR_OVERRIDES),
  ]);
  return { palette: palette ? JSON.parse(palette) : null, isAppLevel: appLevel === 'true' };
}

const saveAndRestart = (palette: Palette, isAppLevel: boolean) =>
  attempt('Could not save the overrides', async () => {
    await keyValueStorage.setItem(THEME_COLOR_OVERRIDES, JSON.stringify(palette));
    if (isAppLevel) await keyValueStorage.setItem(APP_LEVEL_THEME_COLOR_OVERRIDES, 'true');
    await restartApp();
  });

const clearAndRestart = () =>
  attempt('Could not clear the overrides', async () => {
    await keyValueStorage.removeItem(THEME_COLOR_OVERRIDES);
    await keyValueStorage.removeItem(APP_LEVEL_THEME_COLOR_OVERRIDES);
    await restartApp();
  });

export function ThemeColorsOverrideScreen() {
  const { theme, styles } = useStyles();
  const { value: stored } = useAsyncValue(readOverrides, 'Could not read the overrides');
  const [edits, setEdits] = useState<Partial<Palette>>({});
  const [appLevelChoice, setAppLevelChoice] = useState<boolean>();
  const { primary, secondary, add2: background, mood } = theme.colors;
  const palette = { primary, secondary, background, mood, safeMode: true, ...stored?.palette, ...edits };
  const isAppLevel = appLevelChoice ?? stored?.isAppLevel ?? false;
  const edit = (changes: Partial<Palette>) => setEdits({ ...edits, ...changes });

  return (
    <ToolPage>
      {stored?.palette && (
        <Text style={[theme.text.h4, layout.banner]}>! Overrides are saved and in effect !</Text>
      )}
      <ToolRow>
        {PALETTE_COLORS.map(([key, name]) => (
          <View key={key} style={layout.card}>
            <View style={[layout.block, { backgroundColor: palette[key] }]} />
            <ToolField label={name} value={palette[key]} onChangeText={(color) => edit({ [key]: color })} />
          </View>
        ))}
      </ToolRow>
      <BooleanValueEditor
        name="SafeMode"
        value={palette.safeMode}
        onValueChange={(safeMode) => edit({ safeMode })}
      />
      <BooleanValueEditor
        name="Override app level theme"
        value={isAppLevel}
        onValueChange={setAppLevelChoice}
      />
      <Text style={[styles.plain, theme.text.h5]}>Theme Selector</Text>
      <ScrollView horizontal persistentScrollbar style={layout.swatches}>
        {PRESET_THEME_PALETTES.map((preset, index) => (
          <Pressable
            key={Object.values(preset).join()}
            role="button"
            aria-label={`Palette ${index + 1}`}
            style={layout.swatch}
            onPress={() => edit(preset)}
          >
            {SWATCH_BARS.map((key) => (
              <View key={key} style={[layout.bar, { backgroundColor: preset[key] }]} />
            ))}
          </Pressable>
        ))}
      </ScrollView>
      <ToolButton label="Clear and Restart" onPress={clearAndRestart} />
      <ToolButton label="Save and Restart" onPress={() => saveAndRestart(palette, isAppLevel)} />
    </ToolPage>
  );
}

const layout = StyleSheet.create({
  banner: { backgroundColor: '#B40000', color: '#FFFFFF', padding: 10, textAlign: 'center' },
  card: { width: '45%', gap: 6 },
  block: { height: 64, borderWidth: StyleSheet.hairlineWidth },
  swatches: { flexGrow: 0 },
  swatch: { width: 120, marginRight: 10, marginBottom: 10, borderWidth: StyleSheet.hairlineWidth },
  bar: { height: 24 },
});
