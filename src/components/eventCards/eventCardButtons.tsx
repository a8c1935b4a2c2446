/*
 * Provides the buttons that fill the action slots of the event cards. They take their looks from
 * the shared event card styles and their labels from the translations, and leave the effect of a
 * press to the caller. Each adds its own suffix to the card's `testID`, which keeps the
 * identifiers within one card apart. The download button and its loading state share a base style,
 * so one can take the place of the other.
 */
import { useContext } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { ThemeContext } from '@/theme';
import { IconButton } from '../buttons/IconButton';
import { Icon } from '../icons/Icon';
import { SmallSpinner } from '../spinners/SmallSpinner';
import { injectTestId } from '../testIds';
import { EVENT_CARD_MAX_FONT_SCALE, EVENT_CARD_TEST_ID, useEventCardStyles } from './eventCardParts';

interface Props {
  onPress?: () => void;
  /** The test identifier of the card. */
  testID?: string;
}

/** `fileSize` is in megabytes. */
export function DownloadButton({
  fileSize,
  onPress,
  testID = EVENT_CARD_TEST_ID,
}: Props & { fileSize?: number }) {
  const look = useEventCardStyles();
  const { colors } = useContext(ThemeContext).theme;
  const { translate } = useLocale();
  // The `typeof` check lets a size of 0 through, which a plain truth check would drop. Without a
  // size the value is `false`: `filter(Boolean)` then leaves it out of the label, and the visible
  // text is omitted.
  const size = typeof fileSize === 'number' && translate('EventSearch-DownloadSize', { mb: fileSize });
  // The order of the styles matters. `growing` replaces the fixed width and height of the style
  // table with `auto`, and `minWidth` then brings the table's width back as a lower limit, so a
  // long size widens the button but a short one doesn't shrink it.
  return (
    <Pressable
      role="button"
      aria-label={[translate('EventSearch-DownloadEvent'), size].filter(Boolean).join(', ')}
      hitSlop={8}
      onPress={onPress}
      style={[look.downloadButton, styles.growing, { minWidth: look.downloadButton.width }]}
      {...injectTestId(`${testID}-download-button`)}
    >
      <Icon name="download_medium" color={colors.action} />
      {size ? (
        <Text maxFontSizeMultiplier={EVENT_CARD_MAX_FONT_SCALE} style={look.downloadText}>
          {size}
        </Text>
      ) : null}
    </Pressable>
  );
}

/**
 * Not pressable, so the user can't start the same download again while this is shown.
 */
export function DownloadingButton({ testID = EVENT_CARD_TEST_ID }: Pick<Props, 'testID'>) {
  const { translate } = useLocale();
  const eventCardStyles = useEventCardStyles();
  return (
    <View style={eventCardStyles.downloadButton}>
      <SmallSpinner
        accessibilityLabel={translate('Universal-Loading')}
        testID={`${testID}-download-loading`}
      />
    </View>
  );
}

export function OpenEventButton({ onPress, testID = EVENT_CARD_TEST_ID }: Props) {
  const { translate } = useLocale();
  const eventCardStyles = useEventCardStyles();
  return (
    <IconButton
      iconName="submit_medium"
      accessibilityLabel={translate('EventSearch-OpenEvent')}
      style={eventCardStyles.openIcon}
      onPress={onPress}
      testID={`${testID}-open-event-button`}
    />
  );
}

export function DeleteEventButton({
  styleKey,
  onPress,
  testID = EVENT_CARD_TEST_ID,
}: Props & { styleKey: 'deleteIcon' | 'brandedDeleteIcon' }) {
  const { translate } = useLocale();
  // `IconButton` takes the tint as a prop of its own, so it is separated from the remaining
  // styles.
  const { tintColor, ...style } = useEventCardStyles()[styleKey];
  return (
    <IconButton
      iconName="trash_medium"
      accessibilityLabel={translate('EventSearch-DeleteEvent')}
      tintColor={tintColor}
      style={style}
      onPress={onPress}
      testID={`${testID}-delete-event-button`}
    />
  );
}

// Three digits, or a large font, need more room than the style table provides.
const styles = StyleSheet.create({ growing: { width: 'auto', height: 'auto' } });
