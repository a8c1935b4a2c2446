import { achievements } from './achievements';
import { appointments } from './appointments';
import { attendee } from './attendee';
import { attendeeListAvatar } from './attendeeListAvatar';
import { calendar } from './calendar';
import { cardList } from './cardList';
import { category } from './category';
import { connectionsList } from './connectionsList';
import { contact } from './contact';
import { defaultList } from './defaultList';
import { discussions } from './discussions';
import { event } from './event';
import { game } from './game';
import { leaders } from './leaders';
import { linkItem } from './linkItem';
import { miniPhotoCardList } from './miniPhotoCardList';
import { paginationDots } from './paginationDots';
import { pendingRequestCardList } from './pendingRequestCardList';
import { photoCardList } from './photoCardList';
import { poll } from './poll';
import { question } from './question';
import { radioGroupItem } from './radioGroupItem';
import { session } from './session';
import { tiles } from './tiles';
import { toggleItem } from './toggleItem';
import { videoCardList } from './videoCardList';
import { weblinks } from './weblinks';

export const lists = {
  default: defaultList,
  question,
  category,
  contact,
  attendee,
  calendar,
  session,
  photoCardList,
  miniPhotoCardList,
  videoCardList,
  paginationDots,
  cardList,
  event,
  leaders,
  poll,
  achievements,
  game,
  tiles,
  linkItem,
  toggleItem,
  radioGroupItem,
  weblinks,
  appointments,
  attendeeListAvatar,
  pendingRequestCardList,
  connectionsList,
  discussions,
};
