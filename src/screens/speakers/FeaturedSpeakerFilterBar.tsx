/*
 * Shows a single chip that turns the filter for featured speakers on and off. The parent owns the
 * selection and gets the same callback for the chip and its clear icon, so either press must
 * toggle.
 */
import type { ChipRecord } from '@/components/chips/ChipsList';
import { HeaderChipBar } from '@/components/chips/HeaderChipBar';
import { useLocale } from '@/localization/LocaleContext';

const SPEAKER_FILTER_ID = { FEATURED: 'featuredSpeaker' } as const;

interface Props {
  isFeaturedSelected: boolean;
  onChipPress: () => void;
}

export function FeaturedSpeakerFilterBar({ isFeaturedSelected: selected, onChipPress }: Props) {
  const { translate } = useLocale();
  // Spreading `false` adds nothing, so an unselected chip has no icon keys at all.
  const chip: ChipRecord = {
    id: SPEAKER_FILTER_ID.FEATURED,
    name: translate('SpeakerList-Filters-Featured'),
    selected,
    ...(selected && {
      icon: 'close_small',
      iconAccessible: true,
      iconAccessibilityLabel: translate('Filters-Clear-Accessibility'),
    }),
  };
  return <HeaderChipBar chips={[chip]} onPress={onChipPress} onIconPress={onChipPress} />;
}
FeaturedSpeakerFilterBar.headerProps = HeaderChipBar.headerProps;
