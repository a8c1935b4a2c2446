/*
 * Shows the current language as a pressable line, which opens a modal with a search box and the
 * list of languages. The options are derived from the props on each render and then filtered by
 * the search text. Choosing one closes the modal and passes its `localeId` to the parent. The
 * component keeps just the open state and the search text, so the line shows another language once
 * the parent changes `selectedLocale`.
 */
import { useState } from 'react';
import { Modal, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useCloseOnScreenBlur } from '@/components/overlays/useCloseOnScreenBlur';
import { SearchInput } from '@/components/textInputs/SearchInput';
import { getCultureCode } from '@/components/utilities/texts';
import { useLocale } from '@/localization/LocaleContext';
import { loginTestIds } from '../testIds';
import { useLoginScreenStyles } from './useLoginScreenStyles';

/**
 * The two identifiers have different jobs: `cultureCode` is compared with `selectedLocale`, while
 * `localeId` is what `onChange` receives. `localeId` is also the key of the list, so it has to be
 * unique within `languages`.
 */
export interface Language {
  localeId: number;
  cultureCode: string;
  languageName: string;
}

interface Props {
  languages: readonly Language[];
  /** The selected language's `cultureCode`. */
  selectedLocale: string;
  /**
   * Called on each press of the line, before the modal opens. The email screen uses it to hide a
   * field's clear button.
   */
  onOpen: () => void;
  /**
   * Also called when the user picks the language that is already selected.
   */
  onChange: (localeId: number) => void;
}

export function LanguageSelector({ languages, selectedLocale, onOpen, onChange }: Props) {
  const { base, email, languageSelector: styles } = useLoginScreenStyles();
  const { translate } = useLocale();
  const [isOpen, setIsOpen] = useState(false);
  const [search, setSearch] = useState('');
  // Shared by the cancel button, the system's close request, a choice in the list and the screen
  // blur hook. It leaves the search text alone, which is cleared on the next opening instead.
  const close = () => setIsOpen(false);
  useCloseOnScreenBlur(close);

  // The label is both what the user sees and what the search looks through, so a search can match
  // any part of the translated text.
  const options = languages.map((language) => ({
    localeId: language.localeId,
    isSelected: language.cultureCode === selectedLocale,
    label: translate('LocaleSelector-Dropdown-Option-App', {
      languageName: language.languageName,
      cultureCode: getCultureCode(language),
    }),
  }));
  // Ignores case and outer spaces, so " deu" finds a label with "Deutsch" in it. An empty search
  // keeps the whole list, since every string includes the empty one.
  const found = options.filter(({ label }) => label.toLowerCase().includes(search.trim().toLowerCase()));
  // Looks in `options`, not in `found`, so that searching doesn't change the line's text. Without
  // a match the first language is shown, and with no languages this is undefined, hence the
  // `shown?.label` below.
  const shown = options.find(({ isSelected }) => isSelected) ?? options[0];

  return (
    <>
      <Pressable
        role="button"
        hitSlop={10}
        style={[base.footerContainer, styles.selectStyle]}
        testID={loginTestIds.LANGUAGE_SELECTOR}
        onPress={() => {
          onOpen();
          // Without this, the list would open still filtered by the previous search.
          setSearch('');
          setIsOpen(true);
        }}
      >
        <Text style={[email.privacy, styles.selectedItemTextStyle]}>{shown?.label}</Text>
      </Pressable>
      <Modal
        transparent
        animationType="none"
        visible={isOpen}
        aria-label={shown?.label}
        onRequestClose={close}
      >
        <View style={[layout.scrim, styles.overlayStyle]}>
          <View style={[layout.card, styles.optionContainerStyle]}>
            <SearchInput
              backgroundColor={styles.optionContainerStyle.backgroundColor}
              accessibilityLabel={translate('Universal-Search')}
              // With autofocus, the keyboard would cover the cancel button.
              textInput={{ autoFocus: false, placeholder: translate('Universal-Search') }}
              showCloseButton={false}
              debounceMs={0}
              style={layout.search}
              onChangeText={setSearch}
            />
            <ScrollView keyboardShouldPersistTaps="handled">
              {found.map(({ localeId, label, isSelected }) => (
                <Pressable
                  key={localeId}
                  role="button"
                  style={styles.optionStyle}
                  onPress={() => {
                    // Closing doesn't wait for the parent to finish changing the language.
                    close();
                    onChange(localeId);
                  }}
                >
                  <Text
                    style={[layout.label, styles.optionTextStyle, isSelected && styles.selectedItemTextStyle]}
                  >
                    {label}
                  </Text>
                </Pressable>
              ))}
            </ScrollView>
          </View>
          <Pressable
            role="button"
            style={[layout.card, styles.cancelStyle]}
            testID={loginTestIds.LANGUAGE_SELECTOR_CANCEL}
            onPress={close}
          >
            <Text style={[layout.label, styles.cancelTextStyle]}>{translate('Universal-Cancel')}</Text>
          </Pressable>
        </View>
      </Modal>
    </>
  );
}

/**
 * The modal itself is transparent, so `scrim` fills it and darkens the screen behind. In the
 * card's column, `flex: 0` with an automatic basis keeps the search box at its own height.
 */
const layout = StyleSheet.create({
  scrim: { flex: 1, justifyContent: 'center', gap: 8, padding: 24, backgroundColor: 'rgba(0, 0, 0, 0.7)' },
  card: { padding: 12, borderRadius: 8 },
  search: { flex: 0, flexBasis: 'auto', marginBottom: 8 },
  label: { textAlign: 'center' },
});
