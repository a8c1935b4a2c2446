import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { useModalContent } from '@/components/overlays/useModalContent';
import { useThemedStyles } from '@/components/useThemedStyles';
import { useLocale } from '@/localization/LocaleContext';
import type { Loadable } from '@/services/loadable';
import { type AppTheme, getTextColor } from '@/theme';
import { profileTestIds } from '../testIds';
import { AddressSelection } from './AddressSelection';
import type { LocationOption } from './useLocations';

const LEVELS = {
  country: {
    label: 'Profile-Address-Country',
    header: 'Country-Selection-Screen-Header',
    close: 'Country-Selection-Screen-Accessibility-Close',
    buttonId: profileTestIds.COUNTRY_BUTTON,
    valueId: profileTestIds.COUNTRY,
  },
  region: {
    label: 'Profile-Address-Region',
    header: 'State-Selection-Screen-Header',
    close: 'State-Selection-Screen-Accessibility-Close',
    buttonId: profileTestIds.REGION_BUTTON,
    valueId: profileTestIds.REGION,
  },
} as const;

interface Props {
  level: keyof typeof LEVELS;
  places: Loadable<LocationOption[]>;
  text?: string | null;
  code?: string | null;
  readOnly?: boolean;
  onChoose: (place: LocationOption) => void;
}

export function addressStyles(theme: AppTheme) {
  const { text, colors } = theme;
  const background = colors.platform.background1;
  const soft = getTextColor(theme, background, 70);
  return {
    background,
    label: { fontSize: 14, fontWeight: 'normal', color: soft },
    caption: { ...text.body2, fontSize: 14, color: soft },
    value: { ...text.input, color: getTextColor(theme, background) },
    lockedValue: { color: soft },
    line: { borderColor: getTextColor(theme, background, 30) },
  } as const;
}

/** A button with the selected country or region. It opens a list of all countries or regions once they have loaded. */
export function LocationPicker({ level, places, text, code, readOnly, onChoose }: Props) {
  const { translate } = useLocale();
  const styles = useThemedStyles(addressStyles);
  const modal = useModalContent();
  const { label, header, close, buttonId, valueId } = LEVELS[level];
  const offered = places.is === 'ready' && !readOnly ? places.value : undefined;
  const blank = { code: '', text: translate('Address-Selection-Blank-Option') };

  const open = (items: LocationOption[]) =>
    modal.open(
      <AddressSelection
        items={code ? [blank, ...items] : items}
        header={translate(header)}
        closeAccessibilityLabel={translate(close)}
        onItemPress={(place) => {
          onChoose(place === blank ? { code: '', text: '' } : place);
          modal.close();
        }}
        onClose={modal.close}
      />,
    );

  return (
    <View>
      <Text style={styles.caption}>{translate(label)}</Text>
      <Pressable
        role="button"
        aria-label={(level === 'region' && text) || translate(label)}
        accessibilityValue={level === 'country' && text ? { text } : undefined}
        disabled={!offered}
        onPress={offered && (() => open(offered))}
        style={[layout.row, styles.line]}
        testID={buttonId}
      >
        <Text style={[styles.value, layout.value, readOnly && styles.lockedValue]} testID={valueId}>
          {text || ' '}
        </Text>
        {offered && <Icon name="forward_medium" color={styles.value.color} />}
      </Pressable>
    </View>
  );
}

const layout = StyleSheet.create({
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', borderBottomWidth: 1 },
  value: { flex: 1 },
});
