/*
 * Lays out the stickers, logos, placeholders and illustrations in wrapping grids. Stickers and
 * logos come from fixed lists, whereas the other pictures are derived from the table of
 * placeholder images when the module loads. The logos are taken out of that table and shown on a
 * gray ground of their own.
 */
import { useContext } from 'react';
import { Text, View } from 'react-native';
import { PlaceholderImage } from '@/components/images/PlaceholderImage';
import { placeholderImages } from '@/components/images/placeholderImages';
import { Sticker } from '@/components/stickers/Sticker';
import { ThemeContext } from '@/theme';
import type { Examples } from '../example';

/**
 * Written out by hand, so a new sticker has to be added here to appear.
 */
const STICKERS = [
  'arrow',
  'bee',
  'birb',
  'booth',
  'calendar',
  'cup',
  'foamfinger',
  'game',
  'graduation',
  'handshake',
  'happyface',
  'location',
  'magnifyingglass',
  'megaphone',
  'survey',
  'thumbsup',
];

/**
 * These names do double duty: they are drawn in their own example and filtered out of PICTURES, so
 * a logo added here moves from one grid to the other.
 */
const LOGOS = ['zozira_logo_gray', 'zozira_logo_onLight', 'zozira_logo_onDark'];

/**
 * An image added to the table shows up here by itself, unless its name is in LOGOS.
 */
const PICTURES = Object.keys(placeholderImages).filter((name) => !LOGOS.includes(name));

const grid = { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingHorizontal: 16 } as const;

/**
 * A plain function that returns elements and uses no hooks, so both sticker examples can call it
 * directly. The flag goes unchanged to each sticker, true for those not reached yet.
 */
const stickers = (saturate: boolean) => (
  <View style={grid}>
    {STICKERS.map((name) => (
      <View key={name} style={{ width: 80, height: 80 }}>
        <Sticker stickerName={name} saturate={saturate} />
      </View>
    ))}
  </View>
);

export const pictures: Examples = {
  Stickers: () => stickers(false),
  'Stickers not reached yet': () => stickers(true),
  'Maker logos': () => (
    <View style={[grid, { backgroundColor: '#9AA' }]}>
      {LOGOS.map((name) => (
        <PlaceholderImage key={name} name={name} style={{ width: 104, height: 40 }} resizeMode="contain" />
      ))}
    </View>
  ),
  'Placeholders and illustrations': function Illustrations() {
    // Colors the captions. The tint on the pictures is fixed instead: its last two hex digits, 19,
    // are an alpha of 25 out of 255, or about 10%, so a tinted image appears faint.
    const { colors } = useContext(ThemeContext).theme;
    return (
      <View style={grid}>
        {PICTURES.map((name) => (
          <View key={name} style={{ width: 108 }}>
            <PlaceholderImage name={name} style={{ width: 108, height: 108, tintColor: '#1A202619' }} />
            <Text style={{ fontSize: 9, color: colors.fontSoft }}>{name}</Text>
          </View>
        ))}
      </View>
    );
  },
};
