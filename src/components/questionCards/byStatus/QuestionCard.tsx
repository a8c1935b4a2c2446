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
  const look = useStylesContext().styles.cards.questionCard.clickableText;
  const line = (
    <Text
      {...injectTestId(`${testID}-button-text`)}
      numberOfLines={1}
      maxFontSizeMultiplier={QUESTION_CARD_MAX_FONT_SCALE}
      style={[onPress ? look.text.clickable : look.text.common, textCustomStyle]}
    >
      {text}
    </Text>
  );
  return onPress ? (
    <Pressable
      {...injectTestId(`${testID}-button`)}
      role="button"
      onPress={() => onPress()}
      style={look.container}
    >
      {line}
    </Pressable>
  ) : (
    <View style={look.container}>{line}</View>
  );
}

function VoteColumn(props: BodyAction & { itemId: string; testID: string }) {
  const { iconName, accessibilityLabel, onPress, disabled, actionText = '', itemId, testID } = props;
  const look = useStylesContext().styles.cards.questionCard.body.actionSection;
  const { color, hitSlop, ...button } = look.button;
  return (
    <View style={[look.container, look.content]}>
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
        style={[look.text, actionText.length > 4 && look.smallFont]}
      >
        {actionText}
      </Text>
    </View>
  );
}

/** The card that those of each status are made of. */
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
  const look = useStylesContext().styles.cards.questionCard;
  const { text, ...textSection } = look.body.textSection;
  const {
    button: { color, ...button },
    ...actions
  } = look.header.actions;
  return (
    <LightSurfaceThemeProvider>
      <View style={[look.container, look[backgroundType], isSelected && look.selected, look.shadow]}>
        {backgroundType === 'striped' && (
          <PlaceholderImage
            name="question_pending_tile"
            style={[
              StyleSheet.absoluteFill,
              { borderRadius: look.mark.radius, tintColor: look.striped.color },
            ]}
          />
        )}
        {isMarked && <OwnQuestionIndicator testID={`${testID}-top-left-mark`} />}
        <View
          {...injectTestId(testID)}
          style={[look.content, backgroundType === 'declined' && look.declined.overlay]}
        >
          {(headerText || headerActions) && (
            <View {...injectTestId(`${testID}-header`)} style={[look.header.content, styles.header]}>
              {headerText && <CardText {...headerText} testID={`${testID}-header`} />}
              <View style={actions}>
                {headerActions?.map(({ onPress, ...action }) => (
                  <IconButton
                    key={action.iconName}
                    {...action}
                    textColor={action.disabled ? undefined : color}
                    backgroundColor={look.container.backgroundColor}
                    style={button}
                    onPress={() => onPress?.(itemId)}
                    testID={`${testID}-header-action-${action.iconName}`}
                  />
                ))}
              </View>
            </View>
          )}
          <View {...injectTestId(`${testID}-body`)} style={look.body.content}>
            <View style={textSection}>
              <Text {...injectTestId(`${testID}-body-text`)} selectable style={text}>
                {bodyText}
              </Text>
            </View>
            {bodyAction && <VoteColumn {...bodyAction} itemId={itemId} testID={`${testID}-body`} />}
          </View>
          {footerText && (
            <View {...injectTestId(`${testID}-footer`)} style={look.footer.content}>
              <CardText {...footerText} testID={`${testID}-footer`} />
            </View>
          )}
        </View>
      </View>
    </LightSurfaceThemeProvider>
  );
});

const styles = StyleSheet.create({ header: { justifyContent: 'flex-end' } });
