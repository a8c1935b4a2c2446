import { useContext } from 'react';
import { CollapsibleFlatList } from '@/components/collapsible/CollapsibleFlatList';
import { MenuList } from '@/components/menus/MenuList';
import type { HeaderBindings } from '@/components/screen/AnimatedScreen';
import { useLocale } from '@/localization/LocaleContext';
import { ThemeContext } from '@/theme';
import { contentTestIds } from '../testIds';
import type { Attachment } from './attachment';

interface Props extends HeaderBindings {
  attachments: readonly Attachment[];
  onPress: (attachment: Attachment) => void;
  /** Shares a file. If undefined, the rows have no share button. */
  onSharePress?: (attachment: Attachment) => void;
  onRefresh: () => Promise<unknown>;
}

export function AttachmentsScreenView({ attachments, onPress, onSharePress, ...list }: Props) {
  const { translate } = useLocale();
  const { action } = useContext(ThemeContext).theme.colors;
  const rows = attachments.map((file, index) => ({
    id: file.id ?? String(index),
    text: file.fileName ?? '',
    icon: 'file_large' as const,
    data: file,
    ...(onSharePress && {
      trailingIcon: 'share' as const,
      trailingIconLabel: `${translate('Attachments-ShareButton-Accessibility')}, ${file.fileName}`,
      trailingIconStyle: { icon: { tintColor: action, width: 24, height: 24 } },
      trailingIconOnPress: () => onSharePress(file),
    }),
  }));
  return (
    <CollapsibleFlatList
      {...list}
      data={[]}
      renderItem={null}
      ListEmptyComponent={
        <MenuList
          data={rows}
          onPress={onPress}
          scrollEnabled={false}
          scrollsToTop={false}
          testID={contentTestIds.ATTACHMENT_MENU}
        />
      }
      testID={contentTestIds.ATTACHMENT_LIST}
    />
  );
}
