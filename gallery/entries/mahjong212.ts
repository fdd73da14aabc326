/*
 * Poses the real scene of a mahjong table with a wild tile at moments from the dice to the final
 * bill, as entries for the gallery. Nearly all of them go through `table`, which wraps the scene
 * in a `Pose`, sets the wild tile, seats the sitters and then runs the entry's own callback.
 * `result` builds on that for the end of a hand: it fills the end layer and opens its popup. The
 * match and bill entries also write to the shared game room object, which the scene does not own.
 */
import { ROOMMODE_MATCH } from '../../src/base/GlobalDef';
import { CMD_GF_DiamondFee } from '../../src/base/GlobalFrame';
import { fill } from '../../src/base/record';
import { g_the_game_room } from '../../src/base/room/class_game_room';
import { ComboMahFlag, INVALID_MAH, PlayerAction } from '../../src/Game212/common/GameData212';
import { CMD_S_GameEnd, CMD_S_GameEnd3 } from '../../src/Game212/common/GameMessage212';
import { GameScene212 } from '../../src/Game212/GameScene212';
import { scene } from '../../src/Game212/GameScene212.prefab';
import { mahHuTipNode } from '../../src/Game212/nodes';
import { MahHuTipNode212 } from '../../src/Game212/widgets';
import { Popup } from '../../src/Public/Popup';
import { asReplay } from '../asReplay';
import { bytes, meld, Pose, type Sitter } from '../mahjong/pose';
import { posed, staged } from '../staged';

const { CMF_PUNG, CMF_MKONG, CMF_AKONG, CMF_BKONG } = ComboMahFlag;
const { AT_PENG, AT_MKONG, AT_AKONG, AT_HU } = PlayerAction;
/**
 * Tile numbers are hexadecimal here, so this is the tile written as 27 in the hands below.
 */
const wild = 0x27;

type ThisPose = Pose<GameScene212>;

/** A table; with fewer sitters than chairs, the other chairs take no part. */
const table = (
  name: string,
  ownChair: number,
  sitters: readonly Sitter[],
  run: (pose: ThisPose) => void,
  friendRules?: string,
) =>
  posed(`mahjong with a wild tile, ${name}`, scene, (node) => {
    // `SetCaishen` takes no tile, so the wild tile has to be in the pose's data before that call.
    // The callback comes last and finds a table that is already seated.
    const pose = new Pose(GameScene212, node, ownChair, [], friendRules);
    pose.data.m_bCaiShen = wild;
    pose.sit(sitters);
    pose.scene.SetCaishen();
    run(pose);
  });

const names = ['听雨', '清风明月', '南山客', '一叶轻舟'];
/**
 * Sitters pick these by index and `withKongs` drops the first one to keep just the three kongs, so
 * the pung has to stay at the front.
 */
const sets = [
  meld(CMF_PUNG, '46 46 46', 0),
  meld(CMF_MKONG, '25 25 25 25', 1),
  meld(CMF_AKONG, '0 0 0 11', 3),
  meld(CMF_BKONG, '33 33 33 33', 2),
];
/**
 * Thirty discards that several entries give to all four chairs at once. They fill the space and
 * are no possible deal: 11 occurs twice here, which makes eight of it on the table.
 */
const piles = '41 29 11 44 18 22 47 13 16 24 31 45 19 27 43 26 42 14 46 28 12 23 17 25 11 29 44 15 21 47';

/**
 * A sitter's place in the list is the chair number. The sitter at `ownChair` has a hand spelled
 * out tile by tile, while the others give just a count.
 */
const claims = table(
  'claims',
  0,
  [
    {
      name: names[1],
      gold: 1286000,
      hand: '27 14 15 15 15 16 21 22 41 41',
      melds: [sets[0]],
      discards: '43 44 11 29 47 18 24 12 31 45 19 26',
    },
    { name: names[0], hand: 10, melds: [sets[1]], discards: '41 29 11 44 18 22 47 13' },
    { name: names[3], hand: 13, discards: '42 38 39 27 19' },
    { name: names[2], hand: 7, melds: [sets[1], sets[3]], discards: '45 31 19 28 12 43 26' },
  ],
  (pose) => {
    pose.clock(2, 8, 64);
    pose.seatAt(3).m_pHeadNode.SetBanker();
    // The own hand holds 15 three times, so a fourth one can be claimed for a pung as well as for
    // a kong.
    pose.offer(1, 0x15, AT_PENG | AT_MKONG | AT_HU);
  },
);

const turn = table(
  'own turn',
  2,
  [
    { name: names[0], melds: [sets[1]], hand: 10, discards: '41 29 11 44 18 22 47 13 16 24 31 45' },
    { name: names[2], hand: 13, discards: '46 31 19 28 12 43 26 41' },
    {
      name: names[1],
      gold: 1286000,
      hand: '27 27 12 13 14 15 15 15 15 31 32 33 41 16',
      discards: '43 44 11 29 47 18 24 12',
    },
    { name: names[3], hand: 13, discards: '42 38 39 41' },
  ],
  (pose) => {
    // Chair 2 is the player's own in this entry, and its hand has fourteen tiles instead of
    // thirteen, as after a draw.
    const own = pose.seatAt(2).m_pMahNode;
    pose.clock(2, 3, 42);
    // The counts have to agree with their lists: one kong tile, and two tiles in `bMah`. The hand
    // really holds 15 four times, and also 41 and 16.
    Object.assign(pose.data, { m_bCanPlay: 1, m_bGangMah: [0x15], m_nGangCount: 1 });
    Object.assign(pose.data.m_tJiaoInfo, { nJiao: 2, bMah: [0x41, 0x16] });
    // The update takes no arguments, so the data above must be set before it. Index 12 is the
    // place of 41 in the hand as written, counted from zero.
    own.HandMahUpdate();
    own.HandMahUpNode(own.m_pImgHandMah[12]);
    // No discard is being claimed on the player's own turn, so the offer carries `INVALID_MAH`
    // where the claims entry names a tile.
    pose.offer(2, INVALID_MAH, AT_AKONG | AT_HU);
  },
);

/** Every place holds as much as it can. */
const full = table(
  'full',
  0,
  ['WWWWWWWWWWWWWWWW', '一只特别爱打麻将的大熊猫', 'WWWWWWWWWWWWWWWW', '自摸高手'].map((name, chair) => ({
    name,
    gold: 123456789012,
    hand: chair ? 2 : '27 27',
    melds: sets,
    discards: piles,
  })),
  (pose) => {
    // With all four sets laid down, two tiles are left in each hand. The three calls below give
    // three different heads a mark each, in addition to the wide names and twelve-digit gold.
    pose.clock(3, 10, 0);
    pose.seatAt(3).m_pHeadNode.SetOffline();
    pose.seatAt(0).m_pHeadNode.SetTuGuan();
    pose.seatAt(2).m_pHeadNode.SetRoomMaster();
  },
);

/** All players have kongs of each kind. */
const withKongs = names.map((name, chair) => ({
  name,
  hand: chair ? 4 : '14 15 15 15',
  melds: sets.slice(1),
  discards: piles,
}));

/**
 * Three kongs count as nine tiles, so the four in hand bring each sitter to thirteen. The last
 * argument is the rule text that `table` passes to `Pose`.
 */
const friends = table(
  'friends play for gold',
  0,
  withKongs,
  (pose) => pose.clock(2, 8, 64),
  '8局 金币 底分5 四人 买2马',
);

/** The corner tells how many hands a match has. */
const match = table('match', 0, withKongs, (pose) => {
  // The room's mode and table numbers come first, because `onEnable` is then run by hand for the
  // info node to take them in.
  g_the_game_room._the_room_data._int_room_mode = ROOMMODE_MATCH;
  Object.assign(g_the_game_room._the_table_info2, { nJS: 8, wTablePlayRanderTimes: 3 });
  pose.scene.m_pInfoNode.onEnable();
  pose.scene.rules.show('小组赛 底分5 四人 买2马');
  pose.clock(2, 8, 64);
});

/** The player's own last discard still lies in the middle. */
const replay = table(
  'replay',
  0,
  names.map((name, chair) => ({
    name,
    hand: chair ? 13 : '14 15 15 15 16 21 22 23 27 28 29 41 41',
    discards: piles,
  })),
  (pose) => {
    asReplay(pose.scene, { played: 132 });
    pose.clock(2, 8, 64);
    pose.scene.PlayingMahSet(2, 0x15);
  },
);

/**
 * Everyone's tiles are spelled out here, for the entries in which hands lie open. With a meld
 * counted as three, each hand makes thirteen: the third sitter has seven tiles and two kongs. The
 * entries that use this list have the player at chair 1.
 */
const openHands: Sitter[] = [
  { name: names[0], hand: '12 13 14 22 22 24 26 43 44 47', melds: [sets[1]] },
  { name: names[1], gold: 1286000, hand: '27 14 15 16 21 22 23 31 31 15', melds: [sets[0]], hu: 3 },
  { name: names[2], gold: 98000, hand: '11 12 13 16 16 17 18', melds: [sets[3], sets[2]] },
  { name: names[3], gold: 52000, hand: '11 12 13 16 16 17 18 24 28 29 41 43 45' },
];

/**
 * Just the names are taken from the open hands. Nobody holds tiles yet, and the button for the
 * dice is switched on by hand.
 */
const dice = table(
  'dice',
  1,
  openHands.map(({ name }) => ({ name, hand: 0 })),
  (pose) => {
    pose.clock(2, 5, 136);
    pose.scene.child('ButtonDoDice').active = true;
  },
);

const wildNotice = table(
  'the wild tile is announced at each seat',
  1,
  openHands.map(({ name }) => ({ name, hand: 13 })),
  (pose) => {
    const announce = () => {
      for (const { m_pMahNode } of pose.scene.players) m_pMahNode.showFeibao();
    };
    // The first announcement is called directly and does not wait for the schedule, which then
    // repeats it.
    announce();
    pose.scene.schedule(announce, 3);
  },
);

function giveHorses(pose: ThisPose, horses: string) {
  // Each chair's list has ten places, with `INVALID_MAH` in the unused ones. Chair 1 gets all the
  // horses: six tiles are followed by four fillers. Pass ten at most, since the list is cut there
  // while the count is taken from the full text. The other three chairs share one array, so it
  // must not be changed in place.
  const none = Array<number>(10).fill(INVALID_MAH);
  const tiles = bytes(horses);
  Object.assign(pose.data, {
    m_bMaMah: [none, [...tiles, ...none].slice(0, 10), none, none],
    m_bMaWin: [[], tiles.map((tile) => Number([1, 5, 9].includes(tile & 15))), [], []],
    m_bMaCount: [0, tiles.length, 0, 0],
  });
}

const horses = table('horses', 1, openHands, (pose) => {
  giveHorses(pose, '11 24 35 41 28 19');
  // `RunBuyHorseAction` has no arguments, so the horses must be in the data by now, and the layer
  // is made active before it runs.
  pose.scene.m_pBuyHorseLayer.node.active = true;
  pose.scene.m_pBuyHorseLayer.RunBuyHorseAction();
});

const result = (
  name: string,
  run: (layer: ThisPose['scene']['m_pEndLayer']) => void,
  players: readonly Sitter[] = openHands,
) =>
  table(name, 1, players, (pose) => {
    // Horses and banker are set before `run`, whose layer methods receive just the end message.
    // The popup opens last, over a layer that is already filled.
    giveHorses(pose, '11 24 35 41 28 19');
    pose.data.m_nBanker = 0;
    run(pose.scene.m_pEndLayer);
    pose.scene.m_pEndLayer.part(Popup).open();
  });

/** Tiles on which a hand would win: what each is worth, and how many are left. */
const winningTiles = staged(
  'mahjong with a wild tile, winning tiles',
  'mahjong',
  [0x11, 0x26, 0x43].map((tile, i) => ({ ...mahHuTipNode, name: `${tile}`, pos: [80 * (i - 1), 0] })),
  (scene) =>
    scene.getComponentsBelow(MahHuTipNode212).forEach((cell, i) => {
      // The tile travels in the node's name as a decimal number: 0x11 becomes "17" and is read
      // back as 17. Worth and number left are matched by position, so the cells must come in the
      // order in which they were listed; the third has none left.
      cell.SetJiaoInfo(Number(cell.node.name), [1, 8, 16][i], [4, 2, 0][i]);
    }),
);

const won = result('won', (layer) => {
  // Each row is indexed by chair and adds up to zero. The gold is the sum of the three scores:
  // chair 1 gets 300 + 60 + 120 = 480, and each of the others loses 100 + 20 + 40 = 160.
  const hand = {
    nWinLoseGold: [-160, 480, -160, -160],
    dwHuType: [0, 1, 0, 0],
    nHuScore: [-100, 300, -100, -100],
    nGangScore: [-20, 60, -20, -20],
    nMaScore: [-40, 120, -40, -40],
    nLoser: 0,
  };
  layer.ShowWinLoseDetail(fill(CMD_S_GameEnd, hand));
});

const drawn = result('nobody wins', (layer) => {
  layer.ShowWinLoseDetail(fill(CMD_S_GameEnd, { nLiuJu: 1 }));
});

const showBill = (layer: ThisPose['scene']['m_pEndLayer']) => {
  g_the_game_room._the_table_info2.dwTableOwner = 2;
  layer.m_pBtnClose.active = false;
  layer.ShowRoundEnd(fill(CMD_S_GameEnd3, { nWinLose: [-46, 128, -82, 0], nTime: 8 }));
  layer.ShowDiamondFee(fill(CMD_GF_DiamondFee, { diamond: 2, orig: 3 }));
};
const bill = result('bill', showBill);
/**
 * Two sitters leave chairs 2 and 3 without a player, though the message still carries four
 * amounts.
 */
const billOfTwo = result('bill of two', showBill, openHands.slice(0, 2));

export default [
  claims,
  friends,
  match,
  turn,
  replay,
  full,
  dice,
  wildNotice,
  winningTiles,
  horses,
  won,
  drawn,
  bill,
  billOfTwo,
];
