/** Slots whose colors other tables reference. If an override changes one of these colors, the others follow. */
export const headerBackground = 'defaultStyles.navigation.header.background.backgroundColor';
export const loginBackground = 'defaultStyles.screens.login.base.container.backgroundColor';
export const disabledButtonBackground = 'defaultStyles.buttons.disabled.container.backgroundColor';
