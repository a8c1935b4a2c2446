import type { ComponentProps } from 'react';
import { useLocale } from '@/localization/LocaleContext';
import { TruncatedText } from '../truncatedText/TruncatedText';

/** The words of a post or a comment, cut to a few lines. */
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
