import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { IconButton } from '../buttons/IconButton';
import { TextButton } from '../buttons/TextButton';
import { resolveTestId } from '../testIds';

export interface ReadMoreToggleOptions {
  useIcon?: boolean;
  expandLabel?: string;
  collapseLabel?: string;
  /** Replaces the button's style from the style table. */
  toggleStyleOverride?: StyleProp<ViewStyle>;
  toggleTextColorOverride?: string;
  testID?: string;
}

interface Props extends ReadMoreToggleOptions {
  expanded: boolean;
  onPress: () => void;
}

export function ReadMoreToggle({
  useIcon,
  expanded,
  expandLabel,
  collapseLabel,
  onPress,
  toggleStyleOverride,
  toggleTextColorOverride,
  testID,
}: Props) {
  const { translate } = useLocale();
  const { toggle } = useStylesContext().styles.truncatedText;
  if (useIcon) {
    return (
      <View style={{ marginBottom: -16 }}>
        <IconButton
          size="medium"
          iconName={expanded ? 'collapse_small' : 'expand_small'}
          aria-label={translate(expanded ? 'Universal-ReadLess' : 'Universal-ReadMore')}
          aria-expanded={expanded}
          onPress={onPress}
        />
      </View>
    );
  }
  return (
    <TextButton
      size="medium"
      style={toggleStyleOverride ?? toggle}
      label={expanded ? collapseLabel : expandLabel}
      aria-expanded={expanded}
      textColor={toggleTextColorOverride}
      onPress={onPress}
      {...resolveTestId({ testID }, '-toggle-button')}
    />
  );
}
