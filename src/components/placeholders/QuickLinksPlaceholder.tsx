import { memo, useContext } from 'react';
import { ThemeContext } from '@/theme';
import { Chip } from '../chips/Chip';
import { QuickLinks, type QuickLinksProps } from '../chips/QuickLinks';

interface Props {
  numberOfChips?: number;
  styleOverrides?: Pick<QuickLinksProps, 'listStyle' | 'contentStyle'>;
}

export const QuickLinksPlaceholder = memo(function QuickLinksPlaceholder({
  numberOfChips = 3,
  styleOverrides,
}: Props) {
  const { colors } = useContext(ThemeContext).theme;
  const positions = Array.from({ length: numberOfChips }, (_, position) => position);
  return (
    <QuickLinks {...styleOverrides}>
      {positions.map((position) => (
        <Chip
          key={position}
          text=""
          role="none"
          aria-hidden
          disabled
          additionalStyle={{ width: 100, backgroundColor: colors.container }}
        />
      ))}
    </QuickLinks>
  );
});
