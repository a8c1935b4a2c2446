import type { ComponentProps } from 'react';
import { useLocale } from '@/localization/LocaleContext';
import { TruncatedText } from '../truncatedText/TruncatedText';

/** The text of a post or a comment, truncated to a few lines. Only the component gallery shows activity feeds. */
export function FeedText(
  props: Pick<ComponentProps<typeof TruncatedText>, 'text' | 'numberOfLines' | 'testID'>,
) {
  const { translate } = useLocale();
  return (
    <TruncatedText
      {...props}
      expandLabel={translate('Universal-ReadMore')}
      collapseLabel={translate('Universal-ReadLess')}
    />
  );
}
