import { type ReactNode, useMemo, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import {
  BackgroundThemeProvider,
  type BlockColorKey,
  BlockThemeProvider,
  MoodThemeProvider,
  PrimaryThemeProvider,
  SecondaryThemeProvider,
} from '@/components/blocks/BlockThemeProvider';
import { RadioButtonGroup } from '@/components/buttons/RadioButtonGroup';
import { getRuntimeConfig } from '@/theme';
import { BlockThemeTemplatesProvider, ThemeProvider } from '@/theme/contexts';
import { BooleanValueEditor, ToolButton, ToolField, ToolPage } from '../common/controls';
import { useStyles } from '../common/useStyles';
import { PALETTE_COLORS, type Palette } from './palettes';

const FIRST_PALETTE: Palette = {
  primary: '#441949',
  secondary: '#CD365C',
  background: '#F3EDE5',
  mood: '#FFFFFF',
  safeMode: true,
};

const TouchableMood = ({ children }: { children?: ReactNode }) => (
  <MoodThemeProvider>
    <Pressable>{children}</Pressable>
  </MoodThemeProvider>
);

const NESTINGS = [
  ['PrimaryThemeProvider in BackgroundThemeProvider', BackgroundThemeProvider, PrimaryThemeProvider],
  ['SecondaryThemeProvider in BackgroundThemeProvider', BackgroundThemeProvider, SecondaryThemeProvider],
  ['BackgroundThemeProvider in PrimaryThemeProvider', PrimaryThemeProvider, BackgroundThemeProvider],
  ['MoodThemeProvider in BackgroundThemeProvider', BackgroundThemeProvider, TouchableMood],
] as const;

export function BlockThemeProviderDemoScreen() {
  const { styles } = useStyles();
  const [edited, setEdited] = useState(FIRST_PALETTE);
  const [applied, setApplied] = useState(FIRST_PALETTE);
  const [blockColorKey, setBlockColorKey] = useState<BlockColorKey>('background');
  return (
    <PaletteThemeProvider newThemeColors={applied}>
      <ToolPage>
        {PALETTE_COLORS.map(([key, name]) => (
          <ToolField
            key={key}
            label={`${name} hex color`}
            value={edited[key]}
            onChangeText={(color) => setEdited({ ...edited, [key]: color })}
          />
        ))}
        <BooleanValueEditor
          name="Safe Mode"
          value={edited.safeMode}
          onValueChange={(safeMode) => setEdited({ ...edited, safeMode })}
        />
        <ToolButton label="Save and render" onPress={() => setApplied(edited)} />
        <Example title="BlockThemeProvider">
          <Text style={styles.plain}>blockColorKey:</Text>
          <RadioButtonGroup
            column
            options={PALETTE_COLORS.map(([key]) => ({ label: key, value: key }))}
            selectedValue={blockColorKey}
            onSelect={setBlockColorKey}
          />
          <BlockThemeProvider blockColorKey={blockColorKey} paletteOverride={applied}>
            <Sample text="Here is some content" />
          </BlockThemeProvider>
        </Example>
        {NESTINGS.map(([title, Outer, Inner]) => (
          <Example key={title} title={title}>
            <Outer paletteOverride={applied}>
              <Sample text="Here is some content">
                <Inner>
                  <Sample text="Here is some inner content" />
                </Inner>
              </Sample>
            </Outer>
          </Example>
        ))}
      </ToolPage>
    </PaletteThemeProvider>
  );
}

function PaletteThemeProvider({
  newThemeColors,
  children,
}: {
  newThemeColors: Palette;
  children: ReactNode;
}) {
  const { theme } = useStyles();
  const config = useMemo(() => {
    const { background: add2, ...others } = newThemeColors;
    return getRuntimeConfig({ theme: { text: theme.text, colors: { ...theme.colors, ...others, add2 } } });
  }, [theme, newThemeColors]);
  return (
    <BlockThemeTemplatesProvider blockThemes={config.blockThemes}>
      <ThemeProvider theme={config.theme}>{children}</ThemeProvider>
    </BlockThemeTemplatesProvider>
  );
}

function Example({ title, children }: { title: string; children: ReactNode }) {
  const { styles } = useStyles();
  return (
    <View style={layout.box}>
      <Text style={[styles.plain, layout.title]}>{title}</Text>
      {children}
    </View>
  );
}

function Sample({ text, children }: { text: string; children?: ReactNode }) {
  const { theme } = useStyles();
  const { base, accent, fontBase } = theme.colors;
  return (
    <View style={[layout.box, { backgroundColor: base, borderColor: accent }]}>
      <Text style={[theme.text.body1, { color: fontBase }]}>{text}</Text>
      {children}
    </View>
  );
}

const layout = StyleSheet.create({
  box: { borderWidth: 1, padding: 10, gap: 10 },
  title: { fontWeight: 'bold' },
});
