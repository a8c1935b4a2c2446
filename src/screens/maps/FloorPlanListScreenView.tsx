import { Pressable, StyleSheet, Text } from 'react-native';
import { LightSurface } from '@/components/blocks/LightSurface';
import { CollapsibleFlatList } from '@/components/collapsible/CollapsibleFlatList';
import { ItemSeparator } from '@/components/contacts/separators';
import { AnimatedScreen, type HeaderBindings } from '@/components/screen/AnimatedScreen';
import { BelowHeader, EmptyBody } from '@/components/screen/bodies';
import { LoadableContent } from '@/components/states/LoadableContent';
import { injectTestId } from '@/components/testIds';
import { useThemedStyles } from '@/components/useThemedStyles';
import { useLocale } from '@/localization/LocaleContext';
import type { Loadable } from '@/services/loadable';
import { type AppTheme, STYLE_OVERRIDE_CONTEXT_TYPE } from '@/theme';
import { FloorPlanListPlaceholder } from './placeholders';
import { mapTestIds } from './testIds';

interface ListedPlan {
  id: string;
  name: string | null;
}

interface Props {
  floorPlans: Loadable<readonly ListedPlan[]>;
  onPressFloorPlan: (floorPlan: ListedPlan) => void;
  onRefresh: () => Promise<unknown>;
}

const nameStyle = ({ colors, text }: AppTheme) =>
  ({
    ...text.body1,
    color: colors.platform.onLight,
    fontSize: 17,
    lineHeight: 22,
    fontWeight: '300',
  }) as const;

const Separator = () => <ItemSeparator />;

export function FloorPlanListScreenView({ floorPlans, onPressFloorPlan, onRefresh }: Props) {
  const { translate } = useLocale();
  const name = useThemedStyles(nameStyle);

  const renderRow = ({ item, index }: { item: ListedPlan; index: number }) => (
    <Pressable
      role="link"
      aria-label={item.name ?? ''}
      onPress={() => onPressFloorPlan(item)}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      {...injectTestId(`${mapTestIds.LIST}-item-${item.id}-${index}`)}
    >
      <Text numberOfLines={1} style={name} {...injectTestId(`${mapTestIds.LIST}-item-${item.id}-text`)}>
        {item.name}
      </Text>
    </Pressable>
  );

  const renderPlans = (plans: readonly ListedPlan[], bindings: HeaderBindings) =>
    plans.length > 0 ? (
      <CollapsibleFlatList
        {...bindings}
        data={plans}
        keyExtractor={({ id }) => id}
        renderItem={renderRow}
        ItemSeparatorComponent={Separator}
        onRefresh={onRefresh}
        testID={mapTestIds.LIST}
      />
    ) : (
      <EmptyBody
        {...bindings}
        illustrationKey="venue_map_placeholder"
        title={translate('FloorPlan-List-Empty-Title')}
        subtitle={translate('FloorPlan-List-Empty-Subtitle')}
        onRefresh={onRefresh}
      />
    );

  return (
    <AnimatedScreen
      title={translate('FloorPlan-List-Header')}
      styleOverrideKey={STYLE_OVERRIDE_CONTEXT_TYPE.VENUE_MAP}
    >
      {(bindings) => (
        <LightSurface>
          <LoadableContent
            state={floorPlans}
            placeholder={
              <BelowHeader {...bindings} testID="loading-state">
                <FloorPlanListPlaceholder />
              </BelowHeader>
            }
            renderFailure={(retry) => <FloorPlanListError {...bindings} retry={retry} />}
          >
            {(plans) => renderPlans(plans, bindings)}
          </LoadableContent>
        </LightSurface>
      )}
    </AnimatedScreen>
  );
}

function FloorPlanListError({ headerHeight, retry }: HeaderBindings & { retry: () => void }) {
  const { translate } = useLocale();
  return (
    <EmptyBody
      headerHeight={headerHeight}
      illustrationKey="floorplans_error"
      illustrationStyle={styles.errorPicture}
      title={translate('FloorPlan-List-Error-Title')}
      subtitle={translate('FloorPlan-List-Error-Subtitle')}
      action={{ label: translate('Universal-Error-Retry'), onPress: retry }}
      onRefresh={async () => retry()}
      testID="floorplan-list-error-screen"
    />
  );
}

const styles = StyleSheet.create({
  row: { padding: 24 },
  pressed: { opacity: 0.6 },
  errorPicture: { width: 128, height: 96.89 },
});
