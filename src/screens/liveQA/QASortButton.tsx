import { useFocusEffect } from '@react-navigation/native';
import { type RefObject, useCallback, useRef } from 'react';
import { View } from 'react-native';
import { setAccessibilityFocusDelayed } from '@/components/device/accessibilityFocus';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { SortLabel } from '@/components/lists/SortLabel';
import { SortMenuComponent } from '@/components/menus/SortMenu';
import { useNavigation } from '@/components/navigationHooks';
import { useLocale } from '@/localization/LocaleContext';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { ACCESSIBILITY_FOCUS_DELAY_IOS, SORTING, type SortKey } from '@/shared/liveQA/constants';
import { useStylesContext } from '@/theme';

const SORT_ITEMS = [
  {
    key: SORTING.MOST_VOTES,
    label: 'SessionQAScreen-Sort-Most-Votes-Label',
    listLabel: 'SessionQAScreen-Sort-Most-Votes-List-Label',
  },
  {
    key: SORTING.RECENT,
    label: 'SessionQAScreen-Sort-Recent-Label',
    listLabel: 'SessionQAScreen-Sort-Recent-List-Label',
  },
] as const;

interface ButtonProps {
  sortKey: SortKey;
  onSort: (key: SortKey) => void;
  onOpen?: () => void;
  disabled?: boolean;
  disableSlideOutAnimation?: boolean;
  ref?: RefObject<View | null>;
  testID: string;
}

export function QASortButton({
  sortKey,
  onSort,
  onOpen,
  disabled,
  disableSlideOutAnimation,
  ref,
  testID,
}: ButtonProps) {
  const { translate } = useLocale();
  const navigation = useNavigation();
  const ownRef = useRef<View>(null);
  const button = ref ?? ownRef;
  const wasOpen = useRef(false);

  useFocusEffect(
    useCallback(() => {
      if (wasOpen.current && operatingSystem === 'ios')
        setAccessibilityFocusDelayed(button, ACCESSIBILITY_FOCUS_DELAY_IOS);
      wasOpen.current = false;
    }, [button]),
  );

  function openMenu() {
    const items = SORT_ITEMS.map(({ key, label }) => ({ key, label: translate(label) }));
    wasOpen.current = true;
    navigation.navigate('FromTopModalContent', {
      disableSlideOutAnimation,
      modalContent: (
        <SortMenuComponent
          sortMenuItems={items}
          selectedItem={sortKey}
          onSort={({ key }) => onSort(key)}
          testID={testID}
        />
      ),
    });
    onOpen?.();
  }

  return (
    <HeaderButton
      ref={button}
      iconName="sort_medium"
      accessibilityLabel={translate('SessionQAScreen-Sort')}
      disabled={disabled}
      onPress={openMenu}
      testID={testID}
    />
  );
}

export function QASortLabel({ sortKey }: { sortKey: SortKey }) {
  const { translate } = useLocale();
  const styles = useStylesContext().styles.screens.sessionQA.sortLabel;
  const item = SORT_ITEMS.find(({ key }) => key === sortKey);
  if (!item) return null;
  return (
    <View style={styles}>
      <SortLabel text={` ${translate(item.listLabel)}`} backgroundColor={styles.backgroundColor} />
    </View>
  );
}
