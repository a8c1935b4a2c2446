import { useLocale } from '@/localization/LocaleContext';
import type { TextKey } from '@/localization/textKey';
import { ButtonSize } from '../../buttons/buttonStyles';
import { IconButton } from '../../buttons/IconButton';
import type { IconName } from '../../icons/Icon';
import { useThemedStyles } from '../../useThemedStyles';
import { getControlColor } from './controls';

interface Props {
  iconName: IconName;
  labelKey: TextKey;
  testID: string;
  onPress: () => void;
  box?: { width: number; height: number };
  iconSize?: number;
}

/** A button with an icon that lies over a video. */
export function ControlButton({
  labelKey,
  box = { width: 44, height: 44 },
  iconSize = 20,
  ...button
}: Props) {
  const { translate } = useLocale();
  const controlColor = useThemedStyles(getControlColor);
  return (
    <IconButton
      {...button}
      size={ButtonSize.SMALL}
      accessibilityLabel={translate(labelKey)}
      tintColor={controlColor}
      style={[box, { alignItems: 'center', justifyContent: 'center' }]}
      iconOverrideStyles={{ width: iconSize, height: iconSize }}
    />
  );
}
