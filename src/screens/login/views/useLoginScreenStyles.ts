import { useStylesContext } from '@/theme';

export const useLoginScreenStyles = () => useStylesContext().styles.screens.login;
