import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useStylesContext } from '@/theme';

const VALUE_WIDTHS = ['25%', '50%', '35%', '70%', '50%'] as const;

/** Skeleton of the profile screen. The children show between the visibility setting and the fields. */
export function ProfileScreenPlaceholder({ children }: { children?: ReactNode }) {
  const styles = useStylesContext().styles.placeholders.screens.profileScreen;
  return (
    <View style={styles.container}>
      <View style={styles.visibilityInfo}>
        <View style={styles.visibilityTitle} />
        <View style={styles.visibilityText} />
        <View style={styles.radioContainer}>
          <View style={styles.radio} />
          <View style={[styles.radioText, { marginRight: 20 }]} />
          <View style={styles.radio} />
          <View style={styles.radioText} />
        </View>
      </View>
      {children}
      <View style={styles.formContainer}>
        <View style={styles.formTitle} />
        {[...VALUE_WIDTHS.entries()].map(([field, width]) => (
          <View key={field}>
            <View style={styles.inputLabel} />
            <View style={[styles.inputValue, { width }]} />
            <View style={styles.inputOutline} />
          </View>
        ))}
      </View>
    </View>
  );
}
