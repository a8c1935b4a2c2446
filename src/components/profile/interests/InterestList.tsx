import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { AppTheme } from '@/theme';
import { useThemedStyles } from '../../useThemedStyles';
import { getInterestType, type InterestEntry } from './interestLists';

type OnPress = (id: string) => void;

function chipStyles({ text, colors }: AppTheme) {
  const plain = { pill: { borderColor: colors.fontBase }, text: { ...text.body2, color: colors.fontBase } };
  return {
    common: { ...plain, pill: { ...plain.pill, backgroundColor: colors.accent } },
    notCommon: plain,
    selected: {
      pill: { borderColor: colors.action, backgroundColor: colors.action },
      text: { ...text.body2, color: colors.fontActionContained },
    },
    notSelected: plain,
  };
}

function Interest({ onPress, testID, ...interest }: InterestEntry & { onPress?: OnPress; testID: string }) {
  const themed = useThemedStyles(chipStyles)[getInterestType(interest)];
  const chip = {
    style: [styles.pill, themed.pill],
    testID,
    children: (
      <Text maxFontSizeMultiplier={2.5} style={[styles.text, themed.text]}>
        {interest.text}
      </Text>
    ),
  };
  if (!onPress) return <View {...chip} />;
  return (
    <Pressable
      {...chip}
      role="button"
      aria-label={interest.text}
      accessibilityState={{ selected: interest.selectedInterest }}
      onPress={() => onPress(interest.id)}
    />
  );
}

interface Props {
  interestsList: readonly InterestEntry[];
  numberToDisplay?: number;
  onPress?: OnPress;
  testID: string;
}

/** A list of interests as chips. Only the component gallery shows it. */
export function InterestList({ interestsList, numberToDisplay, onPress, testID }: Props) {
  if (interestsList.length === 0) return null;
  return (
    <View style={styles.list} testID={testID}>
      {interestsList.slice(0, numberToDisplay).map((interest) => (
        <Interest key={interest.id} {...interest} onPress={onPress} testID={`${testID}-${interest.text}`} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flexDirection: 'row', flexWrap: 'wrap' },
  pill: { flexShrink: 1, borderWidth: 1, borderRadius: 20, marginRight: 8, marginVertical: 4 },
  text: { paddingHorizontal: 12, paddingVertical: 6 },
});
