/*
 * Draws up to three privacy rows: a link, the visibility switch and the exhibitor question. Each
 * has its own condition, so a logged-out attendee sees the link at most. The component holds no
 * state: values come in as props, and each press goes back through a callback, which leaves saving
 * and failures to the parent.
 */
import { View } from 'react-native';
import { ItemSeparator } from '@/components/contacts/separators';
import { LinkListItem, RadioGroupListItem, ToggleListItem } from '@/components/lists/settingRows';
import type { ExhibitorConsentQuestion } from '@/graphql/resolvers/login/exhibitorConsent';
import { useLocale } from '@/localization/LocaleContext';
import { settingsTestIds } from '../testIds';

interface Props {
  /**
   * Null, undefined and a flag that isn't true all hide the link row. If just the text is null,
   * the row stays, with an empty link text.
   */
  ccpaData?: { ccpaLinkText: string | null; showCcpaExternalSectionFlag: boolean | null } | null;
  onClickCcpaLink: () => void;
  isLoggedIn: boolean;
  /**
   * Offline, the switch and the radio buttons stay visible with their values but can't be changed.
   * The link isn't affected.
   */
  isOnline: boolean;
  visibility: boolean;
  onToggleVisibility: (isVisible: boolean) => void;
  /** Undefined if the event doesn't ask for exhibitor consent. */
  optInData?: ExhibitorConsentQuestion;
  /**
   * While this is undefined, neither option is marked, which is how an unanswered question looks.
   */
  selectedOptinOption?: string;
  onClickOptInSettings: (choiceId: string) => void;
}

const INDENTED = { marginLeft: 24 };
const { CCPA, VISIBILITY, CONSENT } = settingsTestIds;

export function PrivacyScreenView({ ccpaData, isLoggedIn, isOnline, optInData, ...props }: Props) {
  const { translate } = useLocale();
  // The separators belong to the rows below them, so a hidden row takes its line along. The
  // options use the question's own ids as values, so `onSelect` passes on an id that can be sent
  // to the service as it is.
  return (
    <View>
      {ccpaData?.showCcpaExternalSectionFlag && (
        <LinkListItem
          text={translate('PrivacyScreen-Personal-Information-Title')}
          linkText={ccpaData.ccpaLinkText ?? ''}
          onPress={props.onClickCcpaLink}
          testID={CCPA}
        />
      )}
      {isLoggedIn && (
        <>
          <ItemSeparator style={INDENTED} />
          <ToggleListItem
            text={translate('ProfileScreen-Visibility-SectionHeader')}
            description={translate('ProfileScreen-Visibility-HelpText')}
            accessibilityLabel={translate('PrivacyScreen-VisibilityToggle-AccessibilityLabel')}
            value={props.visibility}
            onToggle={props.onToggleVisibility}
            disabled={!isOnline}
            testID={VISIBILITY}
          />
        </>
      )}
      {isLoggedIn && optInData && (
        <>
          <ItemSeparator style={INDENTED} />
          <RadioGroupListItem
            column
            text={optInData.title}
            description={optInData.questionText}
            options={[
              { label: optInData.optInText, value: optInData.optInId, testID: `${CONSENT}-optIn` },
              { label: optInData.optOutText, value: optInData.optOutId, testID: `${CONSENT}-optOut` },
            ]}
            selectedValue={props.selectedOptinOption}
            onSelect={props.onClickOptInSettings}
            disabled={!isOnline}
            testID={CONSENT}
          />
        </>
      )}
    </View>
  );
}
