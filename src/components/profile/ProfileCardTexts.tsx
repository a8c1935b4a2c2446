import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { ThemeContext } from '@/theme';
import { OptionalText } from '../OptionalText';
import { type CardDesign, isLeftAligned } from './cardDesign';

export type CardTexts = Partial<Record<'displayName' | 'pronouns' | 'title' | 'company', string | null>>;

interface Props extends CardTexts {
  cardDesign?: CardDesign | null;
  testID: string;
}

/** The name, pronouns, job title and company on a profile card. */
export function ProfileCardTexts({ displayName, pronouns, title, company, cardDesign, testID }: Props) {
  const { text, colors } = useContext(ThemeContext).theme;
  const textStyle = {
    color: colors.fontBase,
    textAlign: isLeftAligned(cardDesign) ? 'left' : 'center',
  } as const;
  return (
    <>
      <OptionalText role="heading" style={[text.h3, textStyle]} testID={`${testID}-name`}>
        {displayName}
      </OptionalText>
      <OptionalText style={[text.body2, textStyle]} testID={`${testID}-pronoun`}>
        {pronouns}
      </OptionalText>
      {title || company ? (
        <View style={styles.work}>
          <OptionalText style={[text.body1, textStyle]} testID={`${testID}-title`}>
            {title}
          </OptionalText>
          <OptionalText style={[text.body1, textStyle]} testID={`${testID}-company`}>
            {company}
          </OptionalText>
        </View>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({ work: { marginTop: 16 } });
