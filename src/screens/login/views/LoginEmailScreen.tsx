/*
 * Lays out the first login step: a title, an optional notice, the name form, the language selector
 * and the policy links. Input and presses go to the parent through callbacks. The one piece of
 * state here is `lastField`, the field that keeps its clear button on Android. Focusing a field
 * sets it, and submitting, opening the language selector or following a link clears it.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import type { LoginName } from '@/navigation/routeParams';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { loginTestIds } from '../testIds';
import { type Language, LanguageSelector } from './LanguageSelector';
import { LoginPage } from './LoginPage';
import { LoginTitle } from './LoginTitle';
import { type NameField, NameForm } from './NameForm';
import { useLoginScreenStyles } from './useLoginScreenStyles';

interface Props {
  defaultValues?: LoginName;
  /** Tells the user why they have to log in again. */
  notice?: string;
  isOffline: boolean;
  /**
   * Without a `linkText`, the link itself serves as both the text and the title. `policyType` is
   * the list key and part of the test id, so it has to be unique.
   */
  privacyPolicyData: readonly { link: string; linkText: string | null; policyType: string }[];
  /**
   * The link appears if the flag is true and both the URL and the text are non-empty. A null in
   * any of them, or no data at all, hides it.
   */
  ccpaData?: {
    ccpaExternalDoNotSellUrl: string | null;
    ccpaLinkText: string | null;
    showCcpaExternalSectionFlag: boolean | null;
  } | null;
  eventLocales: readonly Language[];
  selectedLocale: string;
  /** Called on every change, with the values entered so far. */
  onChange: (person: LoginName) => void;
  onSubmitForm: (person: LoginName) => Promise<void>;
  onClosePress: () => void;
  onClickPrivacy: (url: string, title: string) => void;
  onLocaleChange: (localeId: number) => void;
  trackingLink: (url: string) => void;
}

/**
 * `useGapBeforeLinks` works with these fixed heights and measures nothing, so they don't follow
 * changes to the layout.
 */
const HEADER_HEIGHT = 100;
const FORM_HEIGHT = 437;
const LINK_HEIGHT = 46;
const MAX_GAP = 120;

/** Returns the height of the gap that moves the links towards the bottom of the window, as far as there is room. */
function useGapBeforeLinks(linkCount: number): number {
  const height = useWindowDimensions().height - (operatingSystem === 'android' ? 44 : 0);
  // With two links, 100 + 437 + 92 = 629 is taken. On iOS, a window of 844 leaves 215, which is
  // cut to 120, one of 667 leaves 38, and one of 568 leaves -61, which becomes 0. Android has 44
  // less to begin with.
  const room = height - HEADER_HEIGHT - FORM_HEIGHT - LINK_HEIGHT * linkCount;
  return linkCount === 0 ? 0 : Math.min(MAX_GAP, Math.max(0, room));
}

export function LoginEmailScreen(props: Props) {
  const { notice, isOffline, privacyPolicyData, ccpaData, eventLocales } = props;
  const { base } = useLoginScreenStyles();
  const { translate } = useLocale();
  // Counts the privacy links. The language selector and the link from `ccpaData` are not part of
  // the sum.
  const gap = useGapBeforeLinks(privacyPolicyData.length);
  // On Android, a field loses its focus when the keyboard closes, which would also hide its clear button.
  const [lastField, setLastField] = useState<NameField>();
  // Has an effect on Android, as other systems pass no `clearableField` to the form.
  const hideClearButton = () => setLastField(undefined);

  function openPolicy(url: string, title: string): void {
    hideClearButton();
    props.onClickPrivacy(url, title);
  }

  // Either the URL or something falsy, so the check in the JSX also narrows it to a string for the
  // handlers.
  const doNotSellUrl = ccpaData?.showCcpaExternalSectionFlag && ccpaData.ccpaExternalDoNotSellUrl;
  const doNotSellText = ccpaData?.ccpaLinkText;

  return (
    <LoginPage isOffline={isOffline} onClosePress={props.onClosePress}>
      <LoginTitle style={base.title} testID={loginTestIds.NAME_CHALLENGE_TITLE}>
        {translate('Login-Title')}
      </LoginTitle>
      {notice ? <Text style={[base.subheader, styles.notice]}>{notice}</Text> : null}
      <NameForm
        defaultValues={props.defaultValues}
        isOffline={isOffline}
        clearableField={operatingSystem === 'android' ? lastField : undefined}
        onFieldFocus={setLastField}
        onChange={props.onChange}
        onSubmit={(person) => {
          hideClearButton();
          // Returning the promise keeps the form in its submitting state, and the button loading,
          // until the parent is done.
          return props.onSubmitForm(person);
        }}
      />
      <View style={{ height: gap }} />
      {eventLocales.length > 1 && (
        <LanguageSelector
          languages={eventLocales}
          selectedLocale={props.selectedLocale}
          onOpen={hideClearButton}
          onChange={props.onLocaleChange}
        />
      )}
      {doNotSellUrl && doNotSellText ? (
        <PolicyLink
          text={doNotSellText}
          testID={loginTestIds.DO_NOT_SELL}
          onPress={() => {
            // Reported before the page opens. The privacy links below open without such a call.
            props.trackingLink(doNotSellUrl);
            openPolicy(doNotSellUrl, doNotSellText);
          }}
        />
      ) : null}
      {privacyPolicyData.map(({ link, linkText, policyType }) => (
        <PolicyLink
          key={policyType}
          text={linkText || link}
          testID={loginTestIds.PRIVACY_POLICY + policyType}
          onPress={() => openPolicy(link, linkText || link)}
        />
      ))}
      <View style={styles.end} />
    </LoginPage>
  );
}

/**
 * `testID` and `onPress` go straight to the `Pressable` through the rest props. `hitSlop` extends
 * the touch area by 10 on each side.
 */
function PolicyLink({ text, ...link }: { text: string; testID: string; onPress: () => void }) {
  const { base, email } = useLoginScreenStyles();
  return (
    <Pressable role="link" hitSlop={10} style={base.footerContainer} {...link}>
      <Text style={email.privacy}>{text}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({ notice: { marginBottom: 16 }, end: { height: 64 } });
