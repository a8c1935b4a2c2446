/*
 * Shows the event's privacy policies as a centred, wrapping row of links. A press passes the
 * address and the visible text to the caller, which opens the page.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { injectTestId } from '@/components/testIds';
import { useThemedStyles } from '@/components/useThemedStyles';
import type { AppTheme } from '@/theme';
import { meTestIds } from './testIds';

interface Props {
  /**
   * `policyType` is both the React key and part of the test ID, so it must be unique within the
   * list.
   */
  privacyPolicyData: readonly { link: string; linkText: string | null; policyType: string }[];
  onClickPrivacy: (link: string, linkText: string) => void;
}

const linkStyle = ({ colors, text }: AppTheme) =>
  ({ ...text.h6, color: colors.action, textAlign: 'center' }) as const;

export function PrivacyPolicySection({ privacyPolicyData, onClickPrivacy }: Props) {
  const style = useThemedStyles(linkStyle);
  return (
    <View style={styles.row}>
      {privacyPolicyData.map(({ link, linkText, policyType }) => {
        // A null or empty text falls back to the address, so the link has something to show, to
        // read out and to pass on.
        const text = linkText || link;
        return (
          <Pressable
            key={policyType}
            {...injectTestId(meTestIds.privacyPolicy(policyType))}
            role="link"
            aria-label={text}
            onPress={() => onClickPrivacy(link, text)}
            style={styles.link}
          >
            <Text style={style}>{text}</Text>
          </Pressable>
        );
      })}
    </View>
  );
}

/**
 * The maximum width makes a long address wrap inside the row instead of running past its edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', padding: 8 },
  link: { maxWidth: '100%', paddingVertical: 12, paddingHorizontal: 8 },
});
