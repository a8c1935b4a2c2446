/** The components that the gallery page (`/gallery`) shows. All other code imports their modules directly. */

export { ThemeContext, useStylesContext } from '@/theme';
export { Card2Appointment } from './appointmentCards/Card2Appointment';
export { Card4Appointment } from './appointmentCards/Card4Appointment';
export { Avatar } from './avatar/Avatar';
export { AvatarGroup } from './avatar/AvatarGroup';
export { Badge1, Badge2, Badge3 } from './badges/badgePresets';
export { NotificationBadge } from './badges/NotificationBadge';
export { Button } from './buttons/Button';
export { CheckBox } from './buttons/CheckBox';
export { ContainedButton } from './buttons/ContainedButton';
export { FAB } from './buttons/FAB';
export { IconButton } from './buttons/IconButton';
export { OutlinedButton } from './buttons/OutlinedButton';
export { RadioButtonGroup } from './buttons/RadioButtonGroup';
export { SOCIAL_ICON_TYPES } from './buttons/SocialMediaButton';
export { SocialMediaButtonGroup } from './buttons/SocialMediaButtonGroup';
export { TextButton } from './buttons/TextButton';
export { ToggleSwitch } from './buttons/ToggleSwitch';
export { Card1 } from './cards/Card1';
export { Card2 } from './cards/Card2';
export { Card3 } from './cards/Card3';
export { Card4, Card4Content } from './cards/Card4';
export { LoginCard } from './cards/LoginCard';
export { MenuCard } from './cards/MenuCard';
export { SponsorsCard } from './cards/SponsorsCard';
export { type ChipRecord, ChipsList } from './chips/ChipsList';
export { ContactList, type ContactRow } from './contacts/ContactList';
export { type LetteredRow, MultiLevelContactList } from './contacts/MultiLevelContactList';
export { TimezoneHeader } from './headers/TimezoneHeader';
export { Icon } from './icons/Icon';
export { HeadlineQuote } from './images/HeadlineQuote';
export { LargePhotoCard1 } from './largePhotoCards/LargePhotoCard1';
export { LargePhotoCard2 } from './largePhotoCards/LargePhotoCard2';
export { LargePhotoCard3 } from './largePhotoCards/LargePhotoCard3';
export { VideoPhotoCard } from './largePhotoCards/VideoPhotoCard';
export { CardList } from './lists/CardList';
export { SortLabel } from './lists/SortLabel';
export { LinkListItem, RadioGroupListItem, ToggleListItem } from './lists/settingRows';
export { WeblinkListItem } from './lists/WeblinkListItem';
export { StaticGoogleMap } from './maps/StaticGoogleMap';
export { CollapsibleMenuList } from './menus/CollapsibleMenuList';
export { DropDownMenu } from './menus/DropDownMenu';
export { MenuList } from './menus/MenuList';
export { MenuListItem } from './menus/MenuListItem';
export { MenuListParentItem } from './menus/MenuListParentItem';
export { MenuListSelectItem } from './menus/MenuListSelectItem';
export { SortMenu } from './menus/SortMenu';
export { AdjustTimeZoneModal } from './modals/AdjustTimeZoneModal';
export { ConfirmationModal } from './modals/ConfirmationModal';
export { Lightbox } from './overlays/Lightbox';
export { PhotoLightbox } from './overlays/PhotoLightbox';
export { Popup } from './overlays/Popup';
export { Tooltip } from './overlays/Tooltip';
export { PhotoCardList } from './photoCards/PhotoCardList';
export {
  ActivityFeedLoadingCard,
  LoadingComments,
  NoActivityFeedsAvailable,
  PostBoxLoading,
} from './placeholders/activityFeedPlaceholders';
export { ContactListItemPlaceholder, ContactListPlaceholder } from './placeholders/contactPlaceholders';
export { ProfileScreenPlaceholder } from './placeholders/ProfileScreenPlaceholder';
export { QuickLinksPlaceholder } from './placeholders/QuickLinksPlaceholder';
export { SessionListPlaceholder } from './placeholders/sessionPlaceholders';
export { RichTextRenderer } from './richText/RichTextRenderer';
export { KeyboardAwareScrollView } from './scrolling/KeyboardAwareScrollView';
export { Snackbar } from './snackbar/Snackbar';
export { LargeSpinner } from './spinners/LargeSpinner';
export { LoadingSpinner } from './spinners/LoadingSpinner';
export { LoadingState } from './spinners/LoadingState';
export { LoadingText } from './spinners/LoadingText';
export { PaginatedListSpinner } from './spinners/PaginatedListSpinner';
export { SmallSpinner } from './spinners/SmallSpinner';
export { EmptyStateFull } from './states/EmptyStateFull';
export { PushNotificationsBanner } from './states/PushNotificationsBanner';
export { SearchInput } from './textInputs/SearchInput';
export { TextInput } from './textInputs/TextInput';
export {
  NewUnderlinedNumberInput,
  TextBox,
  UnderlinedNumberInput,
  UnderlinedTextInput,
} from './textInputs/textInputPresets';
export { TileList } from './tiles/TileList';
export { HtmlStrippedText } from './truncatedText/HtmlStrippedText';
export { TruncatedRTRText } from './truncatedText/TruncatedRTRText';
export { TruncatedText } from './truncatedText/TruncatedText';
export { VideoCardList } from './videoCards/VideoCardList';
export { SimpleWebView } from './webView/SimpleWebView';
