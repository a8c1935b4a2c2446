import { Pressable, StyleSheet, View } from 'react-native';
import { useStylesContext } from '@/theme';
import { ButtonSize } from '../buttons/buttonStyles';
import { TextButton } from '../buttons/TextButton';
import { scaleWithFontSize } from '../device/scaleWithFontSize';
import { OptionalText } from '../OptionalText';
import { Sticker } from '../stickers/Sticker';
import { injectTestId } from '../testIds';
import { CompletionIcon } from './CompletionIcon';

export interface GameEntityListItemProps {
  id: string;
  name?: string | null;
  description?: string | null;
  pointsText?: string;
  /** Without it, screen readers skip the row. */
  onPress?: (id: string) => void;
  linkText?: string;
  onLinkPress?: () => void;
  sticker?: string | null;
  /** From 0 to 1. */
  completion?: number;
  completionText?: string;
  padded?: boolean;
  testID?: string;
}

const STICKER_SIZE = { width: 48, height: 48 };

/** The row of a challenge or a goal. */
export function GameEntityListItem({
  id,
  name,
  description,
  pointsText,
  onPress,
  linkText,
  onLinkPress,
  sticker,
  completion = 0,
  completionText,
  padded = true,
  testID = 'GameEntityListItem',
}: GameEntityListItemProps) {
  const { item } = useStylesContext().styles.lists.game;
  const look = completion > 0 ? 'started' : 'unstarted';
  const content = (
    <>
      {sticker ? (
        <View style={item.sticker}>
          <Sticker
            stickerName={sticker}
            saturate={look === 'unstarted'}
            sizeOverride={STICKER_SIZE}
            testID={testID}
          />
        </View>
      ) : null}
      <View importantForAccessibility="no" style={[item.textContainer, styles.texts]}>
        <OptionalText
          numberOfLines={Math.ceil(scaleWithFontSize(2, 2))}
          style={[item.title.base, item.title[look]]}
          testID={`${testID}-title`}
        >
          {name}
        </OptionalText>
        <OptionalText style={item.description} testID={`${testID}-description`}>
          {description}
        </OptionalText>
        {linkText ? (
          <TextButton
            label={linkText}
            size={ButtonSize.MEDIUM}
            leftAlign
            hitSlop={12}
            onPress={onLinkPress}
            style={item.deepLinkButton}
            testID={`${testID}-deepLink`}
          />
        ) : null}
        <OptionalText
          numberOfLines={1}
          style={[item.points.base, item.points[look]]}
          testID={`${testID}-points`}
        >
          {pointsText}
        </OptionalText>
      </View>
      <View style={[item.completionContainer, styles.completion]}>
        <CompletionIcon key={id} fractionComplete={completion} />
        <OptionalText style={[item.points.completion, item.points.started]}>{completionText}</OptionalText>
      </View>
    </>
  );

  const row = [item.container, padded && item.containerPadded];
  if (!onPress) {
    return (
      <View {...injectTestId(`${testID}-view`)} aria-hidden style={row}>
        {content}
      </View>
    );
  }
  return (
    <Pressable
      {...injectTestId(`${testID}-view`)}
      // A button can't contain another button.
      role={linkText ? 'group' : 'button'}
      aria-label={[name, description, pointsText, completionText].filter(Boolean).join(', ')}
      onPress={() => onPress(id)}
      style={({ pressed }) => [row, pressed && item.containerActive]}
    >
      {content}
    </Pressable>
  );
}

// Aligns the rings of all rows, whether there is a text below them or not.
const styles = StyleSheet.create({ texts: { paddingRight: 12 }, completion: { minWidth: 48 } });
