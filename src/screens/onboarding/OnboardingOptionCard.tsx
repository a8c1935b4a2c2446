import { useContext } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { type AppTheme, getTextColor, ThemeContext } from '@/theme';

interface Props {
  title: string;
  subtitle: string;
  isSelected: boolean;
  onPress: () => void;
}

function chooseColors(theme: AppTheme, isSelected: boolean, isPressed: boolean) {
  const { secondary, platform } = theme.colors;
  const onSecondary = getTextColor(theme, secondary);
  if (isPressed) {
    const ink = { title: onSecondary, subtitle: onSecondary, badge: onSecondary, mark: secondary };
    return { ...ink, box: { backgroundColor: secondary } };
  }
  const at = (opacity?: number) => getTextColor(theme, platform.surface1, opacity);
  const box = isSelected ? { backgroundColor: at(6) } : { borderColor: at(25) };
  return { title: at(), subtitle: at(75), badge: secondary, mark: onSecondary, box };
}

export function OnboardingOptionCard({ title, subtitle, isSelected, onPress }: Props) {
  const { theme } = useContext(ThemeContext);
  return (
    <Pressable role="radio" aria-checked={isSelected} onPress={onPress}>
      {({ pressed }) => {
        const colors = chooseColors(theme, isSelected, pressed);
        return (
          <View style={[styles.box, colors.box]}>
            <View style={styles.titleRow}>
              <Text style={[theme.text.h5, { color: colors.title }]}>{title}</Text>
              {isSelected && (
                <View style={[styles.badge, { backgroundColor: colors.badge }]}>
                  <Icon name="checkmark_small" color={colors.mark} style={styles.mark} />
                </View>
              )}
            </View>
            <Text style={[theme.text.body2, { color: colors.subtitle }]}>{subtitle}</Text>
          </View>
        );
      }}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  box: { gap: 8, padding: 20, borderRadius: 8, borderWidth: 1, borderColor: 'transparent' },
  titleRow: { minHeight: 24, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  badge: { width: 24, height: 24, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
  mark: { width: 16, height: 16 },
});
