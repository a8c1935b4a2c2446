import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useStylesContext } from '@/theme';
import { SortLabel } from '../lists/SortLabel';

interface ListHeaderStyles {
  /** The background color of the sort label, not its text. */
  sortLabel: string;
  sortLabelStyles?: StyleProp<ViewStyle>;
  sortLabelPadded?: StyleProp<ViewStyle>;
  separatorColumn?: StyleProp<ViewStyle>;
}

export interface ContactListHeaderProps {
  sortLabel?: string;
  listHeaderBannerCarousel?: ReactNode;
  /** An element to the left of the sort label. */
  listHeaderLeft?: ReactNode;
  /** An element before the sort label, which is only rendered together with the label. */
  upperRenderAccessory?: ReactNode;
  listHeaderStyleOverride?: ListHeaderStyles;
}

export function ContactListHeader({
  sortLabel,
  listHeaderBannerCarousel,
  listHeaderLeft,
  upperRenderAccessory,
  listHeaderStyleOverride,
}: ContactListHeaderProps) {
  const { listHeader } = useStylesContext().styles.screens.contactList;
  const look = listHeaderStyleOverride ?? listHeader;
  const label = sortLabel ? (
    <>
      {upperRenderAccessory}
      <SortLabel text={sortLabel} backgroundColor={look.sortLabel} styleOverride={look.sortLabelStyles} />
    </>
  ) : null;
  return (
    <>
      {listHeaderBannerCarousel}
      {listHeaderLeft ? (
        <View style={look.separatorColumn}>
          {listHeaderLeft}
          <View style={[look.sortLabelPadded, { flexShrink: 1 }]}>{label}</View>
        </View>
      ) : (
        label
      )}
    </>
  );
}
