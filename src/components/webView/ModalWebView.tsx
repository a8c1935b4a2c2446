import { CloseButton } from '../headers/HeaderButton';
import { useGoBack } from '../headers/useGoBack';
import { AnimatedScreen } from '../screen/AnimatedScreen';
import { BelowHeader } from '../screen/bodies';
import { SimpleWebView } from './SimpleWebView';

/**
 * A web page on a modal route, with a close button instead of a back button. Only the component gallery shows this
 * screen.
 */
export function ModalWebView({ url = '', title }: { url?: string; title?: string }) {
  const goBack = useGoBack();
  return (
    <AnimatedScreen title={title} headerLeftHidden headerRight={<CloseButton onPress={goBack} />}>
      {(bindings) => (
        <BelowHeader {...bindings}>
          <SimpleWebView uri={url} />
        </BelowHeader>
      )}
    </AnimatedScreen>
  );
}
