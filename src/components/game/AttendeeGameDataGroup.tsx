import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { Icon } from '../icons/Icon';
import { Sticker } from '../stickers/Sticker';
import { injectTestId } from '../testIds';
import { formatRank } from './rowTexts';

interface Props {
  points: number;
  ranking: number;
  topStickers?: readonly string[];
  additionalStickers?: number;
  onGameDataPress: () => void;
}

const STICKER_SIZE = { width: 24, height: 24 };

/**
 * An attendee's rank, best stickers and points in one row, which leads to all game data of the attendee. Only the
 * component gallery shows this row.
 */
export function AttendeeGameDataGroup({
  points,
  ranking,
  topStickers = [],
  additionalStickers = 0,
  onGameDataPress,
}: Props) {
  const { translate, number } = useLocale();
  const look = useStylesContext().styles.screens.contactDetail.gameData;

  const part = (name: string, style: ViewStyle, value: ReactNode, caption: string, isEmpty = false) => (
    <Pressable
      {...injectTestId(`attendee-game-data-${name}`)}
      role="link"
      aria-label={isEmpty ? caption : undefined}
      onPress={onGameDataPress}
      style={style}
    >
      {!isEmpty && value}
      {!isEmpty && <Text style={look.description}>{caption}</Text>}
    </Pressable>
  );
  const figure = (text: string) => <Text style={look.value}>{text}</Text>;
  const stickers = (
    <View style={[look.topStickers, look.stickersAndCount]}>
      {topStickers.map((name) => (
        <View key={name} style={look.stickerWrapper}>
          <Sticker stickerName={name} sizeOverride={STICKER_SIZE} />
        </View>
      ))}
      {additionalStickers > 0 && <Text style={look.additionalStickers}>+{number(additionalStickers)}</Text>}
    </View>
  );

  return (
    <View {...injectTestId('attendee-game-data-wrapper')} style={styles.wrapper}>
      <View
        {...injectTestId('attendee-game-data-widgets')}
        style={[look.widgets, topStickers.length === 0 && styles.apart]}
      >
        {part(
          'rank',
          look.column,
          figure(formatRank(ranking)),
          translate('ContactDetail-About-GameData-Place'),
          !ranking,
        )}
        {topStickers.length > 0 &&
          part('stickers', look.stickers, stickers, translate('ContactDetail-About-GameData-Stickers'))}
        {part(
          'points',
          look.column,
          figure(number(points)),
          translate('ContactDetail-About-GameData-Points'),
          !points,
        )}
      </View>
      <Icon {...injectTestId('attendee-game-data-arrow-icon')} name="forward_medium" style={look.icon} />
    </View>
  );
}

const styles = StyleSheet.create({ wrapper: { alignSelf: 'center' }, apart: { gap: 60 } });
