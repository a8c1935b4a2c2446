import { StyleSheet, Text, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { OutlinedButton } from '../buttons/OutlinedButton';
import { getCardIconStyles } from '../cards/cardStyles';
import type { IconName } from '../icons/Icon';
import { Icon } from '../icons/Icon';
import { injectTestId } from '../testIds';
import { useThemedStyles } from '../useThemedStyles';
import { AccessibilityNavigationWrapper } from '../utilities/AccessibilityNavigationWrapper';
import { connectionCardStyles } from './PersonCard';

// The last card of a carousel, which leads to the complete list.

export interface LastCarouselCardProps {
  title: string;
  subtitle: string;
  buttonTitle: string;
  icon: IconName;
  loading?: boolean;
  onPress: () => void;
  width: number;
  testID: string;
}

export function LastCarouselCard(props: LastCarouselCardProps) {
  const { title, subtitle, buttonTitle, icon, loading, onPress, width, testID } = props;
  const themed = useThemedStyles(connectionCardStyles);
  const disc = useThemedStyles(getCardIconStyles);
  return (
    <AccessibilityNavigationWrapper>
      <View {...injectTestId(testID)} style={[themed.card, styles.card, { width }]}>
        <View style={disc.iconContainer}>
          <Icon name={icon} color={disc.iconLineColor.color} style={disc.icon} />
        </View>
        <View style={styles.texts}>
          <Text {...injectTestId(`${testID}-header`)} style={themed.heading}>
            {title}
          </Text>
          <Text {...injectTestId(`${testID}-body`)} style={themed.body}>
            {subtitle}
          </Text>
        </View>
        <OutlinedButton
          multiline
          label={buttonTitle}
          loading={loading}
          onPress={() => onPress()}
          testID={`${testID}-button`}
        />
      </View>
    </AccessibilityNavigationWrapper>
  );
}

interface Props {
  onViewConnectionsPress: () => void;
  testID?: string;
}

interface Look {
  texts: 'NoMorePendingCard' | 'NoMoreConnectionsCard';
  width: number;
}

function AllConnectionsCard({ texts, onViewConnectionsPress, ...others }: Required<Props> & Look) {
  const { translate } = useLocale();
  return (
    <LastCarouselCard
      {...others}
      icon="checkmark_medium"
      title={translate(`ConnectionsBlock-${texts}-Header`)}
      subtitle={translate(`ConnectionsBlock-${texts}-Body`)}
      buttonTitle={translate('ConnectionsBlock-NoMorePendingCard-Button')}
      onPress={onViewConnectionsPress}
    />
  );
}

export const NoMorePendingCard = ({ testID = 'no-more-pending-card', ...others }: Props) => (
  <AllConnectionsCard {...others} texts="NoMorePendingCard" width={300} testID={testID} />
);

export const NoMoreConnectionsCard = ({ testID = 'no-more-connections-card', ...others }: Props) => (
  <AllConnectionsCard {...others} texts="NoMoreConnectionsCard" width={260} testID={testID} />
);

const styles = StyleSheet.create({
  card: { paddingHorizontal: 32 },
  texts: { flexGrow: 1, marginTop: 24, marginBottom: 16 },
});
