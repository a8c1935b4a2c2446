/** Slots that other tables take their colors from: an override that recolors one recolors what follows it. */
export const headerBackground = 'defaultStyles.navigation.header.background.backgroundColor';
export const loginBackground = 'defaultStyles.screens.login.base.container.backgroundColor';
export const disabledButtonBackground = 'defaultStyles.buttons.disabled.container.backgroundColor';
