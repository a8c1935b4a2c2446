import { Children, Fragment, type ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useStylesContext } from '@/theme';
import { Badge1 } from '../badges/badgePresets';
import { LightSurfaceThemeProvider } from '../blocks/BlockThemeProvider';
import { ItemSeparator } from '../contacts/separators';

interface Props {
  items?: readonly ReactNode[];
  badge?: string;
  style?: StyleProp<ViewStyle>;
}

/** A card that contains several items, with separators between them. */
export function CardList({ items, badge, style }: Props) {
  const styles = useStylesContext().styles.lists.cardList;
  return (
    <View style={[styles.container, styles.shadow, style]}>
      <LightSurfaceThemeProvider>
        {badge ? (
          <View style={styles.conflictBadgeContainer}>
            <Badge1>{badge}</Badge1>
          </View>
        ) : null}
        <View style={styles.contentContainer}>
          {Children.map(items, (item, position) => (
            <Fragment>
              {position > 0 && <ItemSeparator style={styles.separator} />}
              {item}
            </Fragment>
          ))}
        </View>
      </LightSurfaceThemeProvider>
    </View>
  );
}
