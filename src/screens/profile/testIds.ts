export const profileTestIds = {
  EDITOR: 'profile-edit-screen-main-container',
  CANCEL: 'profile-cancel-button',
  SAVE: 'profile-save-button',
  CCPA: 'profile-edit-ccpa',
  HEADLINE_INPUT: 'profile-headline-input',
  SOCIAL_MEDIA: 'profile-social-media',
  COUNTRY_BUTTON: 'profile-address-country-selection-button',
  COUNTRY: 'profile-address-country-selected',
  REGION_BUTTON: 'profile-address-region-selection-button',
  REGION: 'profile-address-region-selected',
  REGION_INPUT: 'profile-address-region-text-input',
  CITY_INPUT: 'profile-address-city-text-input',
} as const;
