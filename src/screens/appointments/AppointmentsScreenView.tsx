import { Text } from 'react-native';
import { CollapsibleFlatList } from '@/components/collapsible/CollapsibleFlatList';
import { ItemSeparator } from '@/components/contacts/separators';
import { AppointmentListPlaceholder } from '@/components/placeholders/appointmentPlaceholders';
import type { HeaderBindings } from '@/components/screen/AnimatedScreen';
import { BelowHeader, EmptyBody } from '@/components/screen/bodies';
import { useThemedStyles } from '@/components/useThemedStyles';
import { useLocale } from '@/localization/LocaleContext';
import type { AppTheme } from '@/theme';
import { AppointmentListItem, type AppointmentPress } from './AppointmentListItem';
import type { AppointmentRow } from './appointmentRequests';
import { appointmentTestIds } from './testIds';

interface Props extends HeaderBindings {
  appointmentsData: AppointmentRow[];
  onPress: (press: AppointmentPress) => void;
  loading: boolean;
}

const headingStyle = ({ colors, text }: AppTheme) => ({
  ...text.h4,
  color: colors.fontBase,
  marginTop: 24,
  marginHorizontal: 16,
});

export function AppointmentsScreenView({ appointmentsData, onPress, loading, ...bindings }: Props) {
  const { translate } = useLocale();
  const heading = useThemedStyles(headingStyle);
  if (loading) {
    return (
      <BelowHeader {...bindings}>
        <AppointmentListPlaceholder />
      </BelowHeader>
    );
  }
  if (appointmentsData.length === 0) {
    return (
      <EmptyBody
        headerHeight={bindings.headerHeight}
        illustrationKey="irregular_check"
        title={translate('Appointments-List-Empty-Header')}
        subtitle={translate('Appointments-List-Empty-Body')}
        testID={appointmentTestIds.EMPTY}
      />
    );
  }
  return (
    <CollapsibleFlatList
      {...bindings}
      data={appointmentsData}
      keyExtractor={({ id }) => id}
      ListHeaderComponent={
        <Text role="heading" style={heading}>
          {translate('Appointments-List-Screen-Title')}
        </Text>
      }
      ItemSeparatorComponent={ItemSeparator}
      renderItem={({ item, index }) => (
        <AppointmentListItem appointment={item} onPress={onPress} testID={`appointment-list-item-${index}`} />
      )}
    />
  );
}
