import { Pressable } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { Icon } from '../icons/Icon';
import { injectTestId } from '../testIds';
import { VERTICALLY_CENTERED } from './textInputStyles';

const TOUCH_MARGIN = 13;

/**
 * Keeps the focus in the text field. In browsers, a press on the button would otherwise first take it away, which hides
 * the button.
 */
const KEEP_FOCUS = { onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault() };

interface Props {
  color: string;
  onPress: () => void;
  testID: string;
}

export function ClearButton({ color, onPress, testID }: Props) {
  const { translate } = useLocale();
  const { base } = useStylesContext().styles.textFields;
  return (
    <Pressable
      {...KEEP_FOCUS}
      {...injectTestId(testID)}
      role="button"
      aria-label={translate('TextInput-Clear-Button-Accessibility')}
      hitSlop={TOUCH_MARGIN}
      onPress={onPress}
      style={[base.clearButton, VERTICALLY_CENTERED]}
    >
      <Icon name="clear_entry_medium" color={color} />
    </Pressable>
  );
}
