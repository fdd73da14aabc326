/*
 * Makes gallery entries of the whole lobby in different states, without a server. `lobby` returns
 * an entry whose `create` first writes user, rooms and plaza into the global data, then returns a
 * copy of the scene data with two more components: SamplePanel, which answers for the optional
 * panels, and LobbySample, which runs the entry's callback from its `start`. The global data is
 * shared by all entries, so it has to be written whenever an entry is opened, not when it is
 * declared.
 */
import { g_config } from '../../src/base/class_config';
import { g_the_global_data, PLAZA_DIAMOND, PLAZA_GOLD } from '../../src/base/class_global_data';
import { gate } from '../../src/base/gate/gate';
import { struct_broadcast_data, struct_room_data } from '../../src/base/lobby_define';
import { fill } from '../../src/base/record';
import { toGbk } from '../../src/base/tools/encodings';
import { Component, part, use } from '../../src/engine';
import type { LobbyScene } from '../../src/Lobby/LobbyScene';
import { scene } from '../../src/Lobby/LobbyScene.prefab';
import type { Entry } from '../entries';
import { bringGames } from '../staged';

/** Brings the lobby into a state once it has started. */
class LobbySample extends Component {
  static override id = 'gallery/LobbySample';
  /**
   * Filled in from the scene data through `use`, so it is set before `start` needs it.
   */
  run!: (lobby: LobbyScene) => void;

  override start() {
    this.run(this.node.getComponent('LobbyScene') as LobbyScene);
  }
}

const said = fill(struct_broadcast_data, {
  _int_numid: 7,
  _str_nickname: '清风明月',
  _str_msg: '今晚八点打两圈，差一位，来吗？',
});

const levels = [
  ['初级场', 10],
  ['中级场', 100],
  ['高级场', 500],
  ['防作弊场', 50],
  ['好友房', 1],
] as const;

/**
 * Makes one room per level, with room and station numbers counted from 1. `roomsOf(205)` gives
 * five rooms of game 205: the first has the rule text 底分10, the fourth differs in its room mode,
 * and the fifth gets no rule, so its base of 1 is not used.
 */
const roomsOf = (kind: number) =>
  levels.map(([name, base], i) =>
    fill(struct_room_data, {
      _int_game_id: kind,
      _int_room_id: i + 1,
      _int_station: i + 1,
      _int_room_mode: i === 3 ? 4 : 0,
      _str_name: toGbk(name),
      _str_rule: i < 4 ? toGbk(JSON.stringify({ desc: `底分${base}` })) : '',
    }),
  );

const user = {
  _int_user_id: 1048576,
  _str_nick_name_utf8: '清风明月',
  _long_gold: 1_286_000,
  _int_diamond: 3280,
};

/** Takes the place of all optional panels of the lobby. */
class SamplePanel extends Component {
  static override id = 'gallery/SamplePanel';
  /**
   * The panel poses as its own sub-panels, so a request made through one of these fields ends in
   * the empty methods below as well.
   */
  m_pSignNode = this;
  m_pDiBaoNode = this;
  m_pWXShareNode = this;
  HttpGetSignInfo() {}
  HttpGetDiBaoInfo() {}
  HttpGetShareInfo() {}
  HttpGetGameList() {}
  HttpGetNotice() {}
  HttpGetVersion() {}
}

/**
 * Maps field names such as `m_pDayLayer` to the one SamplePanel. They are merged into the lobby's
 * own fields only for entries with `isFull`.
 */
const features = Object.fromEntries(
  ['Day', 'Notice', 'Friend', 'Bill', 'Set', 'Shop', 'Bank', 'Promote', 'Active'].map((name) => [
    `m_p${name}Layer`,
    part(SamplePanel),
  ]),
);

/** Makes friend rooms possible, for which the lobby needs the friend centre. */
function openAllDoors({ hosting, plazas }: LobbyScene) {
  // Defining the property on this one object works even where its class offers only a getter,
  // which a plain assignment could not change.
  Object.defineProperty(hosting, 'isPossible', { value: true });
  if (g_the_global_data._int_curr_plaza === PLAZA_DIAMOND) plazas.doors.open();
}

interface Sample {
  kinds?: number[];
  plaza?: number;
  edition?: number;
  user?: object;
  /** Whether the lobby shows all optional features. */
  isFull?: boolean;
  run?: (lobby: LobbyScene) => void;
}

function lobby(name: string, sample: Sample): Entry {
  const { kinds = [], plaza = PLAZA_GOLD, edition = 205, isFull = false, run = () => {} } = sample;
  const create = () => {
    // Settings and global data come first, since the lobby reads them once its scene is running.
    // Values left by an entry opened earlier are overwritten here.
    g_config.init_parameter(edition);
    // Later sources win. The common user resets what another entry changed, then the sample adds
    // its own values: 'no games' replaces name and gold but keeps the 3280 diamonds.
    Object.assign(g_the_global_data._the_user_data, user, { _int_experience: 6 }, sample.user);
    // The list of games and the rooms both come from `kinds`, so they cannot disagree. The eight
    // games of `many` give 40 rooms.
    g_the_global_data._str_room_list = kinds.join();
    g_the_global_data._vector_room_data = kinds.flatMap(roomsOf);
    g_the_global_data.set_room_default(plaza);
    g_the_global_data.set_gameloadingmsg_day(g_the_global_data.get_day());
    g_the_global_data.set_notice_day(g_the_global_data.get_day());
    bringGames();
    // The gallery has no server, so that requests are dropped: they would else report errors.
    gate.channel.sendWeb = () => 0;
    g_the_global_data.lastBroadcast = said;
    const [lobby] = scene.components!;
    // Spreading makes a new object. Writing into `lobby.set` would change the imported prefab and
    // show the optional features in later entries too.
    const set = isFull ? { ...lobby.set, ...features } : lobby.set;
    const start = (lobby: LobbyScene) => {
      // The doors are opened before the entry's own callback, which may then rely on all features.
      if (isFull) openAllDoors(lobby);
      run(lobby);
    };
    // LobbySample stands last, behind the lobby component whose start it has to follow.
    return { ...scene, components: [use(SamplePanel), { ...lobby, set }, use(LobbySample, { run: start })] };
  };
  return { name: `lobby, ${name}`, create };
}

const many = [205, 108, 115, 119, 311, 121, 212, 102];

export default [
  lobby('gold plaza', { kinds: many }),
  lobby('all features', { kinds: many, isFull: true }),
  lobby('rooms and all features', { kinds: many, isFull: true, run: (lobby) => lobby.SwitchLayer(205) }),
  lobby('more games than the screen holds', { kinds: [...many, 110, 315] }),
  lobby('two games', { kinds: [205, 108] }),
  lobby('no games', {
    user: { _str_nick_name_utf8: '一只特别爱打麻将的大熊猫来了', _long_gold: 999_999_999 },
  }),
  lobby('friend plaza', { kinds: many, plaza: PLAZA_DIAMOND, user: { _int_diamond: 123_456_789 } }),
  lobby('friend plaza of an edition with matches', {
    edition: 298,
    kinds: many,
    plaza: PLAZA_DIAMOND,
    isFull: true,
  }),
  lobby('rooms of a game', { kinds: many, run: (lobby) => lobby.SwitchLayer(205) }),
  lobby('order of games', {
    kinds: many,
    // The sorting layer is opened before its controls are changed. Both kinds set here are among
    // those in `many`.
    run(lobby) {
      lobby.OnBtnRoomListSort();
      for (const kind of [115, 205]) lobby.m_pRoomListSortLayer.UpdateControlStatus(kind, true);
    },
  }),
] satisfies Entry[];
