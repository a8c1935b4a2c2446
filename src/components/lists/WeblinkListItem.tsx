import { Pressable, View } from 'react-native';
import { useStylesContext } from '@/theme';
import { Icon } from '../icons/Icon';
import { OptionalText } from '../OptionalText';
import { injectTestId } from '../testIds';

export interface Weblink {
  id?: string;
  weblinkId?: string;
  name: string;
  url: string;
}

interface Props extends Omit<Weblink, 'name'> {
  name?: string | null;
  onPress?: (link: Weblink) => void;
  /** Maximum number of lines for the name. */
  numberOfLines?: number;
  testID?: string;
}

export function WeblinkListItem({
  id,
  weblinkId,
  name,
  url,
  onPress,
  numberOfLines,
  testID = 'weblink-list-item',
}: Props) {
  const styles = useStylesContext().styles.lists.weblinks;
  return (
    <Pressable
      {...injectTestId(testID)}
      role="button"
      aria-label={name || url}
      onPress={() => onPress?.({ id, url, weblinkId, name: name || url })}
      style={styles.container}
    >
      {({ pressed }) => (
        <View {...injectTestId(`${testID}-row`)} style={[styles.rowItem, pressed && styles.rowItemActive]}>
          <View style={styles.nameContainer}>
            <OptionalText testID={`${testID}-name`} numberOfLines={numberOfLines} style={styles.name}>
              {name}
            </OptionalText>
          </View>
          <View {...injectTestId(`${testID}-url-container`)} style={styles.urlContainer}>
            <Icon name="link_small" color={styles.url.color} style={styles.icon} />
            <OptionalText
              testID={`${testID}-weblink-url`}
              numberOfLines={1}
              style={[styles.url, { flex: 1 }]}
            >
              {url}
            </OptionalText>
          </View>
        </View>
      )}
    </Pressable>
  );
}
