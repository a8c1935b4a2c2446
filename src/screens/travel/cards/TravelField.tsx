import { setStringAsync } from 'expo-clipboard';
import { type ReactNode, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { useSnackBar } from '@/components/snackbar/SnackbarProvider';
import { resolveTestId } from '@/components/testIds';
import { useThemedStyles } from '@/components/useThemedStyles';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { Logger } from '@/services/logging/logger';
import { cardStyles } from './cardStyles';

const logger = new Logger('CopyButton');

interface FieldProps {
  header: string;
  /** If empty, the field isn't shown. */
  value: string;
  isAtEnd?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A value below its heading. */
export function TravelField({ header, value, isAtEnd, style, testID }: FieldProps) {
  const styles = useThemedStyles(cardStyles);
  if (!value) return null;
  return (
    <View {...resolveTestId({ testID })} style={style}>
      <Text style={[styles.header, isAtEnd && layout.atEnd]}>{header}</Text>
      <Text style={[styles.value, isAtEnd && layout.atEnd]}>{value}</Text>
    </View>
  );
}

interface CopyProps extends Pick<FieldProps, 'style' | 'testID'> {
  data: string;
  accessibilityHint: string;
  children: ReactNode;
}

function CopyButton({ data, accessibilityHint, style, testID, children }: CopyProps) {
  const { setVisible } = useSnackBar({
    title: 'TravelDetail-Air-Clipboard-Toast-Body',
    label: 'TravelDetail-Air-Toast-Dismiss',
    icon: 'survey_medium',
  });
  const copy = () => setStringAsync(data).then(setVisible, (error) => logger.warn('Could not copy', error));
  return (
    <Pressable
      {...resolveTestId({ testID })}
      onLongPress={copy}
      accessibilityHint={operatingSystem === 'ios' ? accessibilityHint : undefined}
      accessibilityActions={[{ name: 'longpress', label: accessibilityHint }]}
      onAccessibilityAction={copy}
      style={style}
    >
      {children}
    </Pressable>
  );
}

/** A field that can be copied with a long press. Copies `data` if given, otherwise the shown value. */
export function CopyableField({
  data,
  hint,
  style,
  testID,
  ...field
}: FieldProps & { hint: string; data?: string }) {
  if (!field.value) return null;
  return (
    <CopyButton data={data ?? field.value} accessibilityHint={hint} style={style} testID={testID}>
      <TravelField {...field} />
    </CopyButton>
  );
}

/** A note that can be expanded and collapsed. */
export function CardDropDown({
  buttonText,
  content,
  testID,
}: {
  buttonText: string;
  content: string;
  testID?: string;
}) {
  const styles = useThemedStyles(cardStyles);
  const [isOpen, setIsOpen] = useState(false);
  if (!content) return null;
  return (
    <View {...resolveTestId({ testID })} style={layout.dropDown}>
      <Pressable
        role="button"
        aria-label={buttonText}
        aria-expanded={isOpen}
        hitSlop={16}
        onPress={() => setIsOpen(!isOpen)}
        style={layout.button}
      >
        <Icon name={isOpen ? 'collapse_small' : 'expand_small'} style={styles.icon} />
        <Text style={styles.value}>{buttonText}</Text>
      </Pressable>
      {isOpen && <Text style={styles.value}>{content}</Text>}
    </View>
  );
}

const layout = StyleSheet.create({
  atEnd: { textAlign: 'right' },
  dropDown: { gap: 8 },
  button: { flexDirection: 'row', alignItems: 'center', gap: 18, minHeight: 24 },
});
