/*
 * Shows a translated heading and body that shrink to fit, with the same two texts as
 * `EventSearchPrompt`.
 */
import { Text, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { injectTestId } from '../testIds';
import { useEventDiscoveryStyles } from './useEventDiscoveryStyles';

/**
 * Shared by both texts. The font shrinks once a text needs more than four lines, and the user's
 * font scale is capped: a scale of 3 counts as 2.
 */
const FITTING = { numberOfLines: 4, adjustsFontSizeToFit: true, maxFontSizeMultiplier: 2 };

export function LandingPageHelpText() {
  const look = useEventDiscoveryStyles().landingPageHelpText;
  const { translate } = useLocale();
  const title = translate('EventSearch-PromptHeader');
  return (
    <View style={look.container}>
      <Text
        role="heading"
        aria-label={title}
        {...FITTING}
        style={look.title}
        {...injectTestId('help-text-title')}
      >
        {title}
      </Text>
      <Text {...FITTING} style={look.body} {...injectTestId('help-text-body')}>
        {translate('EventSearch-PromptBody')}
      </Text>
    </View>
  );
}
