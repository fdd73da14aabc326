/*
 * Opens the player's profile as a guest and as a member, and with the two layers that serve to
 * change the picture. `signedIn` stages the profile for an account with the given fields, and
 * `open` supplies the function that shows it and then runs the entry's own step.
 */
import { UR_REALNAME, USER_RIGHT_BINDMOBILE, USER_RIGHT_VISITOR } from '../../src/base/facts/lobbyEnums';
import type { Node } from '../../src/engine';
import { FaceTypeLayer } from '../../src/Lobby/account/FaceTypeLayer';
import { ImageEditLayer } from '../../src/Lobby/account/ImageEditLayer';
import { UserInfoLayer } from '../../src/Lobby/account/UserInfoLayer';
import { userInfoLayer } from '../../src/Lobby/account/UserInfoLayer.prefab';
import { signedIn } from '../account';
import type { Entry } from '../entries';

const open =
  (run: (stage: Node) => void = () => {}) =>
  (stage: Node) => {
    const layer = stage.getComponentBelow(UserInfoLayer)!;
    // The profile is shown and updated before `run`, so an extra layer opens over a finished page.
    layer.show();
    layer.Update();
    run(stage);
  };

/** Stands in for a photo on the player's phone. */
function photo() {
  const canvas = Object.assign(document.createElement('canvas'), { width: 900, height: 600 });
  const c = canvas.getContext('2d')!;
  const sky = c.createLinearGradient(0, 0, 0, 600);
  sky.addColorStop(0, '#6db3d8');
  sky.addColorStop(1, '#f3d9a4');
  c.fillStyle = sky;
  c.fillRect(0, 0, 900, 600);
  // The order matters, as each disc covers those before it: shoulders, head, hair, then a smaller
  // face that leaves the hair as a rim. The shoulders are centred below the picture's edge, so
  // just their top shows.
  for (const [x, y, r, paint] of [
    [450, 620, 210, '#23826c'],
    [450, 290, 130, '#f0c8a0'],
    [450, 230, 140, '#4e3d30'],
    [450, 320, 118, '#f0c8a0'],
  ] as const) {
    c.fillStyle = paint;
    c.beginPath();
    // Seven radians is more than a full turn of about 6.28, so the arc closes into a whole disc.
    c.arc(x, y, r, 0, 7);
    c.fill();
  }
  return { name: 'gallery photo', width: 900, height: 600, image: canvas };
}

export default [
  signedIn('profile, guest', userInfoLayer, open(), {
    _int_user_right: USER_RIGHT_VISITOR | USER_RIGHT_BINDMOBILE,
  }),
  signedIn('profile, member', userInfoLayer, open(), {
    _int_user_right: UR_REALNAME,
    _str_nick_name_utf8: '一只特别爱打麻将的熊猫',
    _str_account: 'wx0123456789abcdef',
    _long_gold: 987_654_321,
    _int_sex: 0,
    _int_pay: 3,
  }),
  signedIn(
    'profile, where a picture comes from',
    userInfoLayer,
    open((stage) => {
      stage.getComponentBelow(FaceTypeLayer)!.ShowLayer(true);
    }),
  ),
  signedIn(
    'profile, new picture',
    userInfoLayer,
    open((stage) => {
      const editor = stage.getComponentBelow(ImageEditLayer)!;
      // The editor is made active before it is given the picture.
      editor.node.active = true;
      editor.LoadImage(photo());
    }),
  ),
] satisfies Entry[];
