/*
 * Shows the icon set in two ways: a few markers in their original colors at two sizes, and a grid
 * of the whole set with names, tinted from the theme. The grid takes its names from the generated
 * path table, so an icon added there appears without a change here.
 */
import { useContext } from 'react';
import { Text, View } from 'react-native';
import { Icon, type IconName } from '@/components/icons/Icon';
import { iconPaths } from '@/components/icons/iconPaths.generated';
import { ThemeContext } from '@/theme';
import type { Examples } from '../example';

const MARKERS: IconName[] = ['session_marker', 'exhibitor_marker', 'location_marker'];

/**
 * Four cells of 25% fill a row. The zero-width space put after each underscore lets a long name
 * wrap there, since it otherwise offers no place for a line break.
 */
function AllIcons() {
  const { colors } = useContext(ThemeContext).theme;
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', padding: 8 }}>
      {(Object.keys(iconPaths) as IconName[]).map((name) => (
        <View key={name} style={{ width: '25%', alignItems: 'center', padding: 4, height: 60 }}>
          <Icon name={name} color={colors.fontBase} />
          <Text style={{ fontSize: 9, textAlign: 'center', color: colors.fontSoft }}>
            {name.replaceAll('_', '_\u200B')}
          </Text>
        </View>
      ))}
    </View>
  );
}

/**
 * The two maps over MARKERS form separate child arrays, so their equal keys don't collide.
 */
export const icons: Examples = {
  'Markers in their own colors': () => (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 16, paddingHorizontal: 16 }}>
      {MARKERS.map((name) => (
        <Icon key={name} name={name} useOriginalColor />
      ))}
      {MARKERS.map((name) => (
        <Icon key={name} name={name} useOriginalColor style={{ width: 52, height: 52 }} />
      ))}
    </View>
  ),
  'All icons': AllIcons,
};
