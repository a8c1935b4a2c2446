/*
 * Draws a card with a message and a button to schedule something, on top of a gradient.
 * `FreeTimeCard` holds the whole layout, and the two exported cards only fix its message and test
 * id.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import type { TextKey } from '@/localization/textKey';
import { Card3 } from '../../cards/Card3';
import { PlaceholderImage } from '../../images/PlaceholderImage';

interface Props {
  /**
   * Already translated, unlike `message` below, which is a key.
   */
  title: string;
  onScheduleSomethingPress?: () => void;
  /**
   * Controls the button: it is shown if this is true or left out, and hidden if it is false.
   */
  isAllSessionsVisible?: boolean;
}

function FreeTimeCard({
  title,
  onScheduleSomethingPress,
  isAllSessionsVisible = true,
  message,
  testID,
}: Props & { message: TextKey; testID: string }) {
  const { translate } = useLocale();
  // The image comes first, so that the card is drawn over it. It fills the band without taking
  // part in the layout, which leaves the height to the card.
  return (
    <View style={styles.band}>
      <PlaceholderImage name="eventguide_bg_gradient" resizeMode="stretch" style={StyleSheet.absoluteFill} />
      <Card3
        headerText={title}
        messageText={translate(message)}
        buttonText={translate('Home-ScheduleSomething')}
        buttonMode={isAllSessionsVisible ? 'contained' : 'none'}
        onPress={onScheduleSomethingPress}
        style={styles.card}
        testID={testID}
      />
    </View>
  );
}

export const ScheduleSomething = (props: Props) => (
  <FreeTimeCard {...props} message="Home-ScheduleSomething-Message" testID="EventGuide-ScheduleSomething" />
);

/** Only the component gallery shows this card. */
export const ScheduleIsOpenTomorrow = (props: Props) => (
  <FreeTimeCard {...props} message="Home-Open-Schedule-Tomorrow" testID="EventGuide-Schedule-Open-Tomorrow" />
);

/**
 * The card has to be transparent, or it would hide the gradient.
 */
const styles = StyleSheet.create({
  band: { marginBottom: 16 },
  card: { backgroundColor: 'transparent' },
});
