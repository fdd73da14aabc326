import { awayVeil, friendLight, memberMark, type Whereabouts } from '../../art/panels/people';
import { playerFrame } from '../../art/playerPictures';
import { g_the_face_manager } from '../../base/class_face_manager';
import { g_the_global_data, HeadData, MSG_UPDATE_FACE_URL, ownId } from '../../base/class_global_data';
import { NotificationCenter } from '../../base/NotificationCenter';
import { fill } from '../../base/record';
import { g_the_game_room } from '../../base/room/class_game_room';
import { Component, type Node, type NodeData, node, part, Sprite, use } from '../../engine';

/** The fields of messages that decide on a player's picture. */
export interface Person {
  userid: number;
  /** Number of a built-in picture; 0 for a player who never chose one. */
  faceid: number;
  /** Rights as bits; one of them says that the player has uploaded a picture. */
  right: number;
  sex?: number;
  /** Level of membership, 0 for none. */
  pay?: number;
}

/** A player's picture in its frame. A built-in one is shown until the uploaded one has loaded. */
export class PlayerPicture extends Component {
  static override id = 'PlayerPicture';
  face!: Sprite;
  light!: Sprite;
  away!: Node;
  member!: Node;
  private user = 0;

  show({ userid, faceid, right, sex = sexOf(userid), pay = 0 }: Person) {
    this.user = userid;
    this.member.active = pay > 0;
    g_the_face_manager.loadHeadImg(this.face, fill(HeadData, { userid, faceid, sex, right }));
  }

  /** Shows the light that tells where a friend is, and pales the picture of one who is away. */
  tellWhere(where: Whereabouts | null) {
    this.light.picture = where && friendLight(where);
    this.away.active = where === 'offline';
  }

  OnFaceUrl(userId: number, face: string) {
    if (userId === this.user && face) g_the_face_manager.loadHeadImg(this.face, face, false, userId);
  }

  override onEnable() {
    NotificationCenter.addObserver(MSG_UPDATE_FACE_URL, this, this.OnFaceUrl);
  }

  override onDisable() {
    NotificationCenter.removeObserver(MSG_UPDATE_FACE_URL, this);
  }
}

/** Friends' messages don't tell it, but a built-in picture may depend on it: 0 for a woman, 1 also when unknown. */
function sexOf(user: number) {
  if (user === ownId()) return g_the_global_data._the_user_data._int_sex;
  return g_the_game_room.select_user_data(user)?.cbGender ?? 1;
}

/** 60 high in rows of people. */
export function playerPicture(
  size: number,
  place: Omit<NodeData, 'size' | 'sprite' | 'components'>,
): NodeData {
  const corner = size / 2 - 7;
  return {
    ...place,
    size: [size, size],
    sprite: { picture: playerFrame() },
    components: [
      use(PlayerPicture, {
        face: part(Sprite, 'face'),
        light: part(Sprite, 'light'),
        away: node('away'),
        member: node('member'),
      }),
    ],
    children: [
      { name: 'face', size: [size * 0.9, size * 0.9], sprite: {} },
      { name: 'away', active: false, size: [size, size], sprite: { picture: awayVeil() } },
      { name: 'member', active: false, pos: [-corner + 8, -corner], sprite: { picture: memberMark() } },
      { name: 'light', size: [20, 20], pos: [corner, -corner], sprite: {} },
    ],
  };
}
