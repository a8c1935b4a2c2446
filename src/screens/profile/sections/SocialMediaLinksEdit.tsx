/*
 * Shows the form's social links as a row of round buttons inside a section box, and leaves the
 * editing to SocialMediaFormInput. That component receives the form field, the planner's rules and
 * a custom button, which is coloured with the theme's action colour instead of the default styles.
 */
import { useField } from 'react-final-form';
import { Pressable, StyleSheet } from 'react-native';
import type { SocialItem } from '@/components/buttons/SocialMediaButtonGroup';
import { type EditableSocialLink, SocialMediaFormInput } from '@/components/forms/SocialMediaFormInput';
import { Icon } from '@/components/icons/Icon';
import type { FieldGroupRules } from '@/components/profile/editing/cardFields';
import { useThemedStyles } from '@/components/useThemedStyles';
import { useLocale } from '@/localization/LocaleContext';
import { type AppTheme, applyColorManipulations, useStylesContext } from '@/theme';
import { profileTestIds } from '../testIds';
import { SectionBox } from './SectionBox';

/**
 * The default styles use the event's action colour. In an event with a dark theme, that colour would be unreadable on
 * this white section.
 */
const actionStyles = ({ colors: { action, fontActionContained } }: AppTheme) => ({
  attached: { backgroundColor: action, borderColor: 'transparent' },
  attachedActive: { backgroundColor: applyColorManipulations(action, { lightness: -18 }) },
  attachedIcon: { tintColor: fontActionContained },
  unattached: { borderColor: action },
  unattachedIcon: { tintColor: action },
});

/**
 * An attached link, one with a URL, gets a filled button; an empty one gets just an outline.
 */
function SocialMediaEditButton({
  type,
  accessibilityLabel,
  attached,
  disabled,
  onPressButton,
}: SocialItem & { onPressButton: () => void }) {
  const { button, icon } = useStylesContext().styles.buttons.socialMedia;
  const styles = useThemedStyles(actionStyles);
  // Later styles win in React Native, so the order matters: the attached or unattached colours
  // override the base, the pressed styles override those, and the disabled style comes last.
  return (
    <Pressable
      role="link"
      aria-label={accessibilityLabel}
      onPress={onPressButton}
      style={({ pressed }) => [
        button.base,
        layout.button,
        attached ? styles.attached : styles.unattached,
        pressed && button.active,
        pressed && attached && styles.attachedActive,
        disabled && button.disabled,
      ]}
      testID={`social-media-button-${type}`}
    >
      <Icon
        name={`${type}_small`}
        style={[
          layout.icon,
          attached ? styles.attachedIcon : styles.unattachedIcon,
          disabled && icon.disabled,
        ]}
      />
    </Pressable>
  );
}

export function SocialMediaLinksEdit({ rules }: { rules?: FieldGroupRules }) {
  const { translate } = useLocale();
  const { input } = useField<EditableSocialLink[]>('socialMediaLinks');
  // The number of links picks the row layout. Unlocked links come as all four types, filled or
  // not, whereas locked ones include only those with a URL, so a locked profile with two links
  // gets the short row.
  return (
    <SectionBox
      title={translate('Profile-Edit-SocialMedia-Title')}
      description={translate('Profile-Edit-SocialMedia-Description')}
    >
      <SocialMediaFormInput
        input={input}
        isEnabledByPlanner={rules?.enabled}
        isSetReadOnlyByPlanner={rules?.readOnly}
        customSocialMediaButton={(button) => <SocialMediaEditButton {...button} />}
        styleOverrides={[layout.row, input.value.length === 4 ? layout.fullRow : layout.shortRow]}
        testID={profileTestIds.SOCIAL_MEDIA}
      />
    </SectionBox>
  );
}

/**
 * The full row is at most 4 * 48 + 3 * 32 = 288 wide, which leaves gaps of 32. At a width of 240,
 * the gaps shrink to (240 - 192) / 3 = 16. A short row keeps a fixed gap, because space-between
 * would push two buttons to opposite ends. If the button width changes, the 48 in maxWidth must
 * change too.
 */
const layout = StyleSheet.create({
  row: { marginHorizontal: 0 },
  // On narrow screens, all four buttons move closer together.
  fullRow: { maxWidth: 4 * 48 + 3 * 32, justifyContent: 'space-between' },
  shortRow: { justifyContent: 'flex-start', gap: 32 },
  button: { width: 48, height: 48, borderRadius: 24, borderWidth: 1.5 },
  icon: { width: 22, height: 22 },
});
