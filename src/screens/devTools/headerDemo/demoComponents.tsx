import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { createContext, type ReactNode, useContext } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { CollapsibleFlatList } from '@/components/collapsible/CollapsibleFlatList';
import { CollapsibleScrollView } from '@/components/collapsible/CollapsibleScrollView';
import { CollapsibleSectionList } from '@/components/collapsible/CollapsibleSectionList';
import type { CollapsibleProps } from '@/components/collapsible/useCollapsibleList';

export const resolveAfterTime = (milliseconds: number) =>
  new Promise<void>((resolve) => setTimeout(resolve, milliseconds));
export const rejectAfterTime = (milliseconds: number) =>
  new Promise<void>((_resolve, reject) => setTimeout(reject, milliseconds));

/** The routes to which the index links, by heading. */
export const ScenarioIndexContext = createContext<{ heading: string; routes: string[] }[]>([]);

const TWENTY = Array.from({ length: 20 }, (_, index) => index);
const SECTIONS = ['First', 'Second', 'Third'].map((title) => ({
  key: title,
  title,
  data: TWENTY.map((row) => `${row}_${title}`),
}));

export function DemoLink({ title, onPress }: { title: string; onPress: () => void }) {
  return (
    <Pressable role="button" testID={title} onPress={onPress}>
      <Text style={styles.link}>{title}</Text>
    </Pressable>
  );
}

function RouteLink({ route }: { route: string }) {
  const navigation = useNavigation();
  return <DemoLink title={route} onPress={() => navigation.dispatch(StackActions.push(route))} />;
}

export function RouteStats({ headerHeight }: { headerHeight: number }) {
  const { name } = useRoute();
  return (
    <View style={styles.stats}>
      <Text>Current Route Stats:</Text>
      <Text>{`Name: ${name}`}</Text>
      <Text>{`Header Height: ${headerHeight}`}</Text>
    </View>
  );
}

function Overview({ headerHeight }: { headerHeight: number }) {
  const scenarioIndex = useContext(ScenarioIndexContext);
  return (
    <>
      <RouteStats headerHeight={headerHeight} />
      {scenarioIndex.map(({ heading, routes }) => (
        <View key={heading}>
          <Text style={styles.heading}>{heading}</Text>
          {routes.map((route, position) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the list is fixed, and names one route many times
            <RouteLink key={position} route={route} />
          ))}
        </View>
      ))}
    </>
  );
}

export const ScrollBody = ({ children, ...bindings }: CollapsibleProps & { children?: ReactNode }) => (
  <CollapsibleScrollView {...bindings} style={styles.ground}>
    {children ?? <Overview headerHeight={bindings.headerHeight} />}
  </CollapsibleScrollView>
);

export const ListBody = (bindings: CollapsibleProps) => (
  <CollapsibleFlatList {...bindings} data={TWENTY} renderItem={() => <RouteLink route="title" />} />
);

export const EmptyListBody = (bindings: CollapsibleProps) => (
  <CollapsibleFlatList
    {...bindings}
    data={[]}
    renderItem={() => null}
    ListEmptyComponent={<Overview headerHeight={bindings.headerHeight} />}
  />
);

export const SectionsBody = (bindings: CollapsibleProps) => (
  <CollapsibleSectionList
    {...bindings}
    sections={SECTIONS}
    keyExtractor={(title: string) => title}
    renderItem={({ item }) => <RouteLink route={item} />}
    renderSectionHeader={({ section }) => <Text style={styles.heading}>{section.title}</Text>}
  />
);

const styles = StyleSheet.create({
  ground: { backgroundColor: '#EEEEEE' },
  stats: { alignSelf: 'center', margin: 16, padding: 12, borderWidth: 1 },
  heading: { padding: 12, fontWeight: 'bold', textAlign: 'center' },
  link: { padding: 12, color: '#0B5CAD', textAlign: 'center' },
});
