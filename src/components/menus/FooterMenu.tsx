import { Fragment } from 'react';
import { View } from 'react-native';
import type { AppTheme } from '@/theme';
import { ItemSeparator } from '../contacts/separators';
import { useThemedStyles } from '../useThemedStyles';
import { MenuListItem } from './MenuListItem';

const themedStyles = ({ colors, text }: AppTheme) =>
  ({
    footer: { backgroundColor: colors.container },
    text: { ...text.h6, color: colors.fontSoft, flex: 1, maxWidth: '100%', textAlign: 'center' },
    separator: { width: 90, alignSelf: 'center' },
  }) as const;

interface Props {
  rows: readonly { text: string; onPress: () => void; testID: string }[];
}

/** The last rows of a menu, set apart from the others: leave the event, log out, delete the account. */
export function FooterMenu({ rows }: Props) {
  const styles = useThemedStyles(themedStyles);
  return (
    <View style={styles.footer}>
      {rows.map((row, position) => (
        <Fragment key={row.testID}>
          {position > 0 && <ItemSeparator style={styles.separator} />}
          <MenuListItem {...row} textStyle={styles.text} />
        </Fragment>
      ))}
    </View>
  );
}
