export const profileTestIds = {
  ME_SCREEN_LOGIN_BUTTON: 'MeScreen-loginButton',
  ME_SCREEN_LOGOUT_BUTTON: 'MeScreen-logoutButton',
} as const;
