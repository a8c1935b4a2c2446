import { DetailMenu, type MenuRow } from '../cards/DetailMenu';
import { LoginCard } from '../cards/LoginCard';

interface Props {
  menuListItems: readonly MenuRow[];
  isLoggedIn: boolean;
  onLoginPress: () => void;
}

export function ContactDetailMenu({ menuListItems, isLoggedIn, onLoginPress }: Props) {
  const prompt = !isLoggedIn && <LoginCard onLoginPressed={onLoginPress} />;
  return <DetailMenu items={menuListItems} isLocked={!isLoggedIn} prompt={prompt} />;
}
