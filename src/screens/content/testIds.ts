export const contentTestIds = {
  ATTACHMENT_LIST: 'Attachments-AnchorScrollView',
  ATTACHMENT_MENU: 'Attachments-MenuList',
  ATTACHMENT_LOGIN_PROMPT: 'attendeelist-empty-state',
  ATTACHMENT_LOADING: 'attachment-loading',
  ATTACHMENT_ERROR: 'attachment-error-state',
  CUSTOM_PAGE_IMAGE: 'Custom-page-image',
  NO_SURVEY: 'Surevys-webView-Error',
} as const;
