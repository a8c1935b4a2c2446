import { memo } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { useStylesContext } from '@/theme';
import { LightSurfaceThemeProvider } from '../../blocks/BlockThemeProvider';
import { IconButton } from '../../buttons/IconButton';
import type { IconName } from '../../icons/Icon';
import { PlaceholderImage } from '../../images/PlaceholderImage';
import { injectTestId } from '../../testIds';
import { OwnQuestionIndicator } from '../OwnQuestionIndicator';
import { QUESTION_CARD_MAX_FONT_SCALE } from '../question';

export interface ClickableText {
  text: string;
  onPress?: () => void;
  textCustomStyle?: StyleProp<TextStyle>;
}

export interface HeaderAction {
  iconName: IconName;
  accessibilityLabel: string;
  onPress?: (itemId: string) => void;
  disabled?: boolean;
}

export interface BodyAction extends Partial<HeaderAction> {
  actionText?: string;
}

interface Props {
  itemId: string;
  headerText?: ClickableText;
  headerActions?: HeaderAction[];
  bodyText: string;
  bodyAction?: BodyAction;
  footerText?: ClickableText;
  isMarked?: boolean;
  isSelected?: boolean;
  backgroundType?: 'plain' | 'striped' | 'declined';
  testID?: string;
}

function CardText({ text, onPress, textCustomStyle, testID }: ClickableText & { testID: string }) {
  const styles = useStylesContext().styles.cards.questionCard.clickableText;
  const line = (
    <Text
      {...injectTestId(`${testID}-button-text`)}
      numberOfLines={1}
      maxFontSizeMultiplier={QUESTION_CARD_MAX_FONT_SCALE}
      style={[onPress ? styles.text.clickable : styles.text.common, textCustomStyle]}
    >
      {text}
    </Text>
  );
  return onPress ? (
    <Pressable
      {...injectTestId(`${testID}-button`)}
      role="button"
      onPress={() => onPress()}
      style={styles.container}
    >
      {line}
    </Pressable>
  ) : (
    <View style={styles.container}>{line}</View>
  );
}

function VoteColumn(props: BodyAction & { itemId: string; testID: string }) {
  const { iconName, accessibilityLabel, onPress, disabled, actionText = '', itemId, testID } = props;
  const styles = useStylesContext().styles.cards.questionCard.body.actionSection;
  const { color, hitSlop, ...button } = styles.button;
  return (
    <View style={[styles.container, styles.content]}>
      {iconName && (
        <IconButton
          iconName={iconName}
          accessibilityLabel={accessibilityLabel}
          disabled={disabled || !onPress}
          backgroundColor="#FFFFFF"
          hitSlop={hitSlop}
          style={button}
          onPress={() => onPress?.(itemId)}
          testID={`${testID}-action-${iconName}`}
        />
      )}
      <Text
        {...injectTestId(`${testID}-action-text`)}
        style={[styles.text, actionText.length > 4 && styles.smallFont]}
      >
        {actionText}
      </Text>
    </View>
  );
}

/** The base of the cards in `statusCards.tsx`. Only the component gallery shows it. */
export const QuestionCard = memo(function QuestionCard({
  itemId,
  headerText,
  headerActions,
  bodyText,
  bodyAction,
  footerText,
  isMarked = false,
  isSelected = false,
  backgroundType = 'plain',
  testID = 'QuestionCard',
}: Props) {
  const styles = useStylesContext().styles.cards.questionCard;
  const { text, ...textSection } = styles.body.textSection;
  const {
    button: { color, ...button },
    ...actions
  } = styles.header.actions;
  return (
    <LightSurfaceThemeProvider>
      <View style={[styles.container, styles[backgroundType], isSelected && styles.selected, styles.shadow]}>
        {backgroundType === 'striped' && (
          <PlaceholderImage
            name="question_pending_tile"
            style={[
              StyleSheet.absoluteFill,
              { borderRadius: styles.mark.radius, tintColor: styles.striped.color },
            ]}
          />
        )}
        {isMarked && <OwnQuestionIndicator testID={`${testID}-top-left-mark`} />}
        <View
          {...injectTestId(testID)}
          style={[styles.content, backgroundType === 'declined' && styles.declined.overlay]}
        >
          {(headerText || headerActions) && (
            <View {...injectTestId(`${testID}-header`)} style={[styles.header.content, layout.header]}>
              {headerText && <CardText {...headerText} testID={`${testID}-header`} />}
              <View style={actions}>
                {headerActions?.map(({ onPress, ...action }) => (
                  <IconButton
                    key={action.iconName}
                    {...action}
                    textColor={action.disabled ? undefined : color}
                    backgroundColor={styles.container.backgroundColor}
                    style={button}
                    onPress={() => onPress?.(itemId)}
                    testID={`${testID}-header-action-${action.iconName}`}
                  />
                ))}
              </View>
            </View>
          )}
          <View {...injectTestId(`${testID}-body`)} style={styles.body.content}>
            <View style={textSection}>
              <Text {...injectTestId(`${testID}-body-text`)} selectable style={text}>
                {bodyText}
              </Text>
            </View>
            {bodyAction && <VoteColumn {...bodyAction} itemId={itemId} testID={`${testID}-body`} />}
          </View>
          {footerText && (
            <View {...injectTestId(`${testID}-footer`)} style={styles.footer.content}>
              <CardText {...footerText} testID={`${testID}-footer`} />
            </View>
          )}
        </View>
      </View>
    </LightSurfaceThemeProvider>
  );
});

const layout = StyleSheet.create({ header: { justifyContent: 'flex-end' } });
