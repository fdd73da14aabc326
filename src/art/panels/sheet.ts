import { drawerPaper, pagedBoard } from './frames';
import { pack, ribbon, soldOut } from './goods';
import { chosenPage, inset, menuPaper, paleDisc } from './papers';
import { awayVeil, friendLight, memberMark, messageBubble } from './people';
import { numberDisc, rankRow } from './ranks';
import { roundWindow } from './window';

/** What panels are made of, for the gallery and for tests. */
export const panelSheet = () => [
  pagedBoard(),
  drawerPaper('left'),
  drawerPaper('right'),
  chosenPage(),
  paleDisc(),
  inset(),
  menuPaper(),
  ...(['playing', 'online', 'offline'] as const).map(friendLight),
  awayVeil(),
  memberMark(),
  messageBubble('other'),
  messageBubble('own'),
  ...[1, 2, 3, 4].map(rankRow),
  numberDisc(),
  pack('gold', 8, 'coral'),
  pack('gems', 3, 'jade', { extra: '送10颗' }),
  soldOut(),
  ribbon(),
  roundWindow('calm'),
  roundWindow('rain'),
];
