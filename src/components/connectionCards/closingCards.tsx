import { StyleSheet, Text, View } from 'react-native';
import { useLocale } from '@/localization/localeContext';
import { OutlinedButton } from '../buttons/OutlinedButton';
import { getCardIconStyles } from '../cards/cardStyles';
import { Icon } from '../icons/Icon';
import { injectTestId } from '../testIds';
import { useThemedStyles } from '../useThemedStyles';
import { AccessibilityNavigationWrapper } from '../utilities/AccessibilityNavigationWrapper';
import { connectionCardStyles } from './cardParts';

// The last card of a carousel leads to the whole list.

interface Props {
  onViewConnectionsPress: () => void;
  testID?: string;
}

interface Look {
  texts: 'NoMorePendingCard' | 'NoMoreConnectionsCard';
  width: number;
}

function ClosingCard({ texts, width, onViewConnectionsPress, testID }: Required<Props> & Look) {
  const { translate } = useLocale();
  const themed = useThemedStyles(connectionCardStyles);
  const disc = useThemedStyles(getCardIconStyles);
  return (
    <AccessibilityNavigationWrapper>
      <View {...injectTestId(testID)} style={[themed.card, styles.card, { width }]}>
        <View style={disc.iconContainer}>
          <Icon name="checkmark_medium" color={disc.iconLineColor.color} style={disc.icon} />
        </View>
        <View style={styles.texts}>
          <Text {...injectTestId(`${testID}-header`)} style={themed.heading}>
            {translate(`ConnectionsBlock-${texts}-Header`)}
          </Text>
          <Text {...injectTestId(`${testID}-body`)} style={themed.body}>
            {translate(`ConnectionsBlock-${texts}-Body`)}
          </Text>
        </View>
        <OutlinedButton
          multiline
          label={translate('ConnectionsBlock-NoMorePendingCard-Button')}
          onPress={() => onViewConnectionsPress()}
          testID={`${testID}-button`}
        />
      </View>
    </AccessibilityNavigationWrapper>
  );
}

export const NoMorePendingCard = ({ testID = 'no-more-pending-card', ...others }: Props) => (
  <ClosingCard {...others} texts="NoMorePendingCard" width={300} testID={testID} />
);

export const NoMoreConnectionsCard = ({ testID = 'no-more-connections-card', ...others }: Props) => (
  <ClosingCard {...others} texts="NoMoreConnectionsCard" width={260} testID={testID} />
);

const styles = StyleSheet.create({
  card: { paddingHorizontal: 32 },
  texts: { flexGrow: 1, marginTop: 24, marginBottom: 16 },
});
