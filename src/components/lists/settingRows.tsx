import type { ComponentProps } from 'react';
import { Pressable, Text, View } from 'react-native';
import type { AppTheme } from '@/theme';
import { RadioButtonGroup } from '../buttons/RadioButtonGroup';
import { ToggleSwitch, type ToggleSwitchProps } from '../buttons/ToggleSwitch';
import { scaleWithFontSize } from '../device/scaleWithFontSize';
import { OptionalText } from '../OptionalText';
import { injectTestId } from '../testIds';
import { useThemedStyles } from '../useThemedStyles';

const settingStyles = ({ colors, text }: AppTheme) =>
  ({
    container: { backgroundColor: colors.base, paddingVertical: 32, paddingHorizontal: 24 },
    row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    texts: { flex: 1 },
    title: { ...text.h4, color: colors.fontBase },
    description: { ...text.body2, color: colors.fontSoft, marginTop: 8 },
    link: { alignSelf: 'flex-start', marginTop: 8 },
    linkText: { ...text.caption1, fontWeight: '700', color: colors.action },
    spaced: { paddingTop: 16 },
  }) as const;

interface Setting {
  text?: string;
  description?: string;
  testID?: string;
}

function SettingTexts({ text, description, testID }: Setting) {
  const styles = useThemedStyles(settingStyles);
  const isOneWord = !text?.includes(' ');
  return (
    <>
      <OptionalText
        testID={`${testID}-primary-text`}
        // A single long word shrinks instead of breaking across two lines.
        adjustsFontSizeToFit={isOneWord}
        numberOfLines={isOneWord ? 1 : Math.ceil(scaleWithFontSize(2, 2))}
        style={styles.title}
      >
        {text}
      </OptionalText>
      {/* The misspelled `testID` stays, since test scripts use it. */}
      <OptionalText testID={`${testID}-secondart-text`} style={styles.description}>
        {description}
      </OptionalText>
    </>
  );
}

interface LinkProps extends Omit<Setting, 'description'> {
  linkText?: string;
  onPress?: () => void;
}

export function LinkListItem({ text, linkText, onPress, testID = 'link-list-item' }: LinkProps) {
  const styles = useThemedStyles(settingStyles);
  return (
    <View {...injectTestId(`${testID}-container`)} style={styles.container}>
      <OptionalText
        testID={`${testID}-header`}
        numberOfLines={Math.ceil(scaleWithFontSize(2, 2))}
        style={styles.title}
      >
        {text}
      </OptionalText>
      <Pressable
        {...injectTestId(`${testID}-link`)}
        role="link"
        hitSlop={14}
        onPress={onPress}
        style={styles.link}
      >
        <Text style={styles.linkText}>{linkText}</Text>
      </Pressable>
    </View>
  );
}

interface ToggleProps extends Setting, Pick<ToggleSwitchProps, 'value' | 'disabled' | 'accessibilityLabel'> {
  onToggle?: (value: boolean) => void;
}

export function ToggleListItem({
  text = '',
  description = '',
  onToggle,
  accessibilityLabel = text,
  testID = 'toggle-list-item',
  ...toggle
}: ToggleProps) {
  const styles = useThemedStyles(settingStyles);
  return (
    <View {...injectTestId(`${testID}-container`)} style={[styles.container, styles.row]}>
      <View accessible role="group" aria-label={text + description} style={styles.texts}>
        <SettingTexts text={text} description={description} testID={testID} />
      </View>
      <ToggleSwitch
        {...toggle}
        accessibilityLabel={accessibilityLabel}
        onValueChange={onToggle}
        testID={`${testID}-toggle`}
      />
    </View>
  );
}

export function RadioGroupListItem<Value>({
  text,
  description,
  testID = 'radio-group-list-item',
  ...group
}: Setting & Omit<ComponentProps<typeof RadioButtonGroup<Value>>, 'style'>) {
  const styles = useThemedStyles(settingStyles);
  return (
    <View {...injectTestId(`${testID}-container`)} style={styles.container}>
      <SettingTexts text={text} description={description} testID={testID} />
      <RadioButtonGroup
        {...group}
        style={{ container: styles.spaced, separator: styles.spaced }}
        testID={`${testID}-radio-group`}
      />
    </View>
  );
}
