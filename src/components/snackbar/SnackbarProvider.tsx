/*
 * Lets components deep in the tree share a single snackbar. The provider keeps the visibility and
 * a set of overrides in its state, and passes only setters down through the context. `useSnackBar`
 * fills the overrides once on mount and hands back `setVisible`, so a component's texts are in
 * place before it shows the snackbar from an event handler. Where an override is undefined, the
 * provider's own prop applies.
 */
import { createContext, type ReactNode, useContext, useEffect, useMemo, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import type { TextKey } from '@/localization/textKey';
import type { IconName } from '../icons/Icon';
import { Snackbar } from './Snackbar';
import type { SnackbarDuration } from './useToastFade';

interface SnackbarTexts {
  title?: string;
  body?: string;
  icon?: IconName;
  label?: string;
  duration?: SnackbarDuration;
  testID?: string;
}

interface Overrides extends SnackbarTexts {
  style?: StyleProp<ViewStyle>;
}

interface SnackbarSetters {
  setVisible: (visible: boolean) => void;
  setTitle: (title?: string) => void;
  setBody: (body?: string) => void;
  setIcon: (icon?: IconName) => void;
  setLabel: (label?: string) => void;
  setDuration: (duration?: SnackbarDuration) => void;
  setTestID: (testID?: string) => void;
  setStyle: (style?: StyleProp<ViewStyle>) => void;
}

/**
 * Without a provider above them, callers get these setters: `useSnackBar` still works, but shows
 * nothing.
 */
const nothing = () => undefined;

const SnackbarContext = createContext<SnackbarSetters>({
  setVisible: nothing,
  setTitle: nothing,
  setBody: nothing,
  setIcon: nothing,
  setLabel: nothing,
  setDuration: nothing,
  setTestID: nothing,
  setStyle: nothing,
});

interface Props extends SnackbarTexts {
  style?: { containerPosition?: StyleProp<ViewStyle> };
  children?: ReactNode;
}

/**
 * A `style` prop replaces this object as a whole. If it has no `containerPosition`, the snackbar
 * keeps the position from its own styles.
 */
const DEFAULT_STYLE: NonNullable<Props['style']> = {
  containerPosition: { position: 'absolute', bottom: 8 },
};

/** Renders one snackbar for all components inside, which set its texts and show it with `useSnackBar`. */
export function SnackbarProvider({
  title = '',
  body = '',
  icon,
  label = '',
  duration = 'short',
  testID = 'confirmation-toast',
  style = DEFAULT_STYLE,
  children,
}: Props) {
  const [visible, setVisible] = useState(false);
  const [overrides, setOverrides] = useState<Overrides>({});

  // The setters keep their identity for the provider's whole life, so a change of text or
  // visibility doesn't rerender the context's consumers.
  const setters = useMemo<SnackbarSetters>(() => {
    // Merges into the latest state, since `useSnackBar` calls several setters in a row, before any
    // render. Spreading a captured `overrides` would keep only the last change.
    const override = (change: Overrides) => setOverrides((current) => ({ ...current, ...change }));
    return {
      setVisible,
      setTitle: (title) => override({ title }),
      setBody: (body) => override({ body }),
      setIcon: (icon) => override({ icon }),
      setLabel: (label) => override({ label }),
      setDuration: (duration) => override({ duration }),
      setTestID: (testID) => override({ testID }),
      setStyle: (style) => override({ style }),
    };
  }, []);

  // A press on the action runs this twice, as `onPress` and as `onDismiss`. The second call
  // changes nothing.
  const hide = () => setVisible(false);
  return (
    <SnackbarContext value={setters}>
      {children}
      <Snackbar
        visible={visible}
        title={overrides.title ?? title}
        body={overrides.body ?? body}
        icon={overrides.icon ?? icon}
        action={{ label: overrides.label ?? label, onPress: hide }}
        duration={overrides.duration ?? duration}
        testID={overrides.testID ?? testID}
        onDismiss={hide}
        style={[style.containerPosition, overrides.style]}
      />
    </SnackbarContext>
  );
}

interface SnackBarFilling extends Overrides {
  title: TextKey;
  body?: TextKey;
  label: TextKey;
}

/**
 * Sets the texts of the provider's snackbar when the calling component mounts. Returns the function that shows and
 * hides the snackbar.
 */
export function useSnackBar({
  title,
  body,
  label,
  icon,
  duration,
  testID,
  style,
}: SnackBarFilling): Pick<SnackbarSetters, 'setVisible'> {
  const { translate } = useLocale();
  const setters = useContext(SnackbarContext);

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once, since a later render must not replace what another component has set meanwhile
  useEffect(() => {
    setters.setTitle(translate(title));
    setters.setBody(body ? translate(body) : '');
    setters.setLabel(translate(label));
    // Undefined values are passed on as well. They clear what another component has set before, so
    // that the provider's default returns.
    setters.setIcon(icon);
    setters.setDuration(duration);
    setters.setTestID(testID);
    setters.setStyle(style);
  }, []);

  return { setVisible: setters.setVisible };
}
