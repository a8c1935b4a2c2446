import { Text, View } from 'react-native';
import { CollapsibleScrollView } from '@/components/collapsible/CollapsibleScrollView';
import { Icon } from '@/components/icons/Icon';
import type { HeaderBindings } from '@/components/screen/AnimatedScreen';
import { injectTestId } from '@/components/testIds';
import { TruncatedRTRText } from '@/components/truncatedText/TruncatedRTRText';
import { useThemedStyles } from '@/components/useThemedStyles';
import type { AppTheme } from '@/theme';
import type { SessionFact } from './sessionFacts';
import { sessionTestIds } from './testIds';

interface Props extends HeaderBindings {
  name: string | null;
  facts: SessionFact[];
  /** Plain or rich text. */
  description?: string | null;
}

const themedStyles = ({ colors, text }: AppTheme) =>
  ({
    content: { padding: 16, gap: 16 },
    name: { ...text.h3, color: colors.fontBase },
    fact: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    icon: { width: 24, height: 24 },
    iconColor: colors.fontSoft,
    lines: { flex: 1 },
    text: { ...text.body2, color: colors.fontBase },
  }) as const;

export function SessionDetailView({ name, facts, description, ...bindings }: Props) {
  const styles = useThemedStyles(themedStyles);
  return (
    <CollapsibleScrollView {...bindings}>
      <View style={styles.content}>
        <Text role="heading" style={styles.name} {...injectTestId(sessionTestIds.NAME)}>
          {name}
        </Text>
        {facts.map((fact) => (
          <Fact key={fact.icon} {...fact} />
        ))}
        <TruncatedRTRText text={description ?? ''} textStyle={styles.text} initiallyExpanded />
      </View>
    </CollapsibleScrollView>
  );
}

function Fact({ icon, lines }: SessionFact) {
  const styles = useThemedStyles(themedStyles);
  return (
    <View style={styles.fact}>
      <Icon name={icon} color={styles.iconColor} style={styles.icon} />
      <View style={styles.lines}>
        {lines.map(({ text, testID }) => (
          <Text key={testID} style={styles.text} {...injectTestId(testID)}>
            {text}
          </Text>
        ))}
      </View>
    </View>
  );
}
