/*
 * Makes gallery entries for a three-player mahjong table, from open claims to the final bill.
 * `table` describes the sitters by chair and lets Pose lay out hands, melds and discards; the
 * callback then adds what belongs to the moment, such as clock, offers, hints or the result.
 * `ready` and `result` are factories on top of it for states that differ only in a few values.
 * Some callbacks also write to `g_GameData` or `g_the_game_room`, which all entries share, so they
 * have to set whatever they depend on.
 */
import { CMD_GF_DiamondFee } from '../../src/base/GlobalFrame';
import { fill } from '../../src/base/record';
import { g_the_game_room } from '../../src/base/room/class_game_room';
import { g_GameData } from '../../src/Game205/common/GameClientData';
import { ComboMahFlag, PlayerAction } from '../../src/Game205/common/GameData';
import { CMD_S_GameDice, CMD_S_GameEnd, CMD_S_GameEnd3 } from '../../src/Game205/common/GameMessage';
import { GameScene205 } from '../../src/Game205/GameScene205';
import { scene } from '../../src/Game205/GameScene205.prefab';
import type { MissionInfo2 } from '../../src/mahjong/tableRecords';
import { Popup } from '../../src/Public/Popup';
import { meld, Pose, type Sitter } from '../mahjong/pose';
import { posed } from '../staged';

const { CMF_QCHOW, CMF_PUNG, CMF_MKONG, CMF_AKONG } = ComboMahFlag;
/**
 * The actions are flags, joined with `|` where a player has several choices at once.
 */
const { AT_QCHOW, AT_ZCHOW, AT_HCHOW, AT_PENG, AT_MKONG, AT_AKONG, AT_HU } = PlayerAction;

/** By chair. */
type Sitters = [Sitter, Sitter, Sitter];

type ThisPose = Pose<GameScene205>;

/**
 * `ownChair` is the index of the viewer among the sitters. `friendRules` is passed only for tables
 * of friends; the others leave it undefined.
 */
const table = (
  name: string,
  ownChair: number,
  sitters: Sitters,
  run: (pose: ThisPose) => void,
  friendRules?: string,
) =>
  posed(`mahjong table, ${name}`, scene, (node) =>
    run(new Pose(GameScene205, node, ownChair, sitters, friendRules)),
  );

/**
 * The tables below pick these by index, so a change of order alters many of them. `sets[4]`, for
 * example, is the triple of 47 that lies before the winner in 'wins' and 'won'.
 */
const sets = [
  meld(CMF_AKONG, '0 0 0 11', 0),
  meld(CMF_MKONG, '25 25 25 25', 1),
  meld(CMF_PUNG, '42 42 42', 2),
  meld(CMF_QCHOW, '17 18 19', 1),
  meld(CMF_PUNG, '47 47 47', 0),
];
/**
 * Thirty discards, used where the piles should be long.
 */
const piles = '41 29 11 44 18 22 47 13 16 24 31 45 19 27 43 26 42 14 46 28 12 23 17 25 11 29 44 15 21 47';
/**
 * Eight tiles. The full row below repeats them twice and adds four, which makes 20.
 */
const laidOut = '41 42 43 44 45 46 47 31';
/** As many as a player can lay out. */
const allLaidOut = `${laidOut} ${laidOut} 41 42 43 44`;
/**
 * Wide Latin letters and Chinese characters fill a name label in different ways, so both kinds are
 * tried.
 */
const longestNames = ['WWWWWWWWWWWWWWWW', '一只特别爱打麻将的大熊猫', '自摸高手'] as const;

const claims = table(
  'claims',
  1,
  [
    { name: '南山客', melds: [sets[1]], discards: '45 31 19 28 12 43 26' },
    {
      name: '清风明月',
      gold: 1286000,
      hand: '14 15 15 15 16 21 22 23 27 28 29 41 41',
      melds: [meld(CMF_PUNG, '46 46 46', 0)],
      discards: '43 44 11 29 47 18 24 12 31 45 19 26',
    },
    { name: '听雨', hand: 10, melds: [sets[3], sets[2]], discards: '41 29 11 44 18 22 47 13' },
  ],
  (pose) => {
    pose.clock(2, 8, 64);
    // Seats are not chairs: there is a seat 3, although the sitters have only chairs 0 to 2.
    pose.seatAt(3).m_pHeadNode.SetBanker();
    // The offers fit the viewer's hand. With three 15s it can take a fourth for a triple or a
    // kong, and 14 and 16 take it in their middle. It also wins: 14 15 16, 15 15 15, 21 22 23, 27
    // 28 29 and the pair of 41, beside the triple of 46 already laid down.
    pose.offer(1, 0x15, AT_ZCHOW | AT_PENG | AT_MKONG | AT_HU);
  },
);

/** All players have kongs, and the far one has laid out tiles. */
const friends = table(
  'friends play for gold',
  0,
  [
    { name: '南山客', hand: '14 15 15 15 16 21 22', melds: [sets[2], sets[1], sets[0]], discards: piles },
    { name: '清风明月', hand: 7, melds: [sets[2], sets[1], sets[0]], discards: piles },
    { name: '听雨', hand: 7, melds: [sets[2], sets[1], sets[0]], discards: piles, laidOut: allLaidOut },
  ],
  (pose) => pose.clock(2, 8, 64),
  '8局 金币 底分5 三人 无风 臭庄 自摸加番',
);

const choices = table(
  'several choices',
  1,
  [
    { name: '南山客', discards: '45 31 19 28 12 43 26' },
    { name: '清风明月', hand: '14 14 14 14 16 17 18 18 18 18 27 28 29 31 31 41' },
    { name: '听雨', discards: '41 29 11 44 18 22 47 13' },
  ],
  (pose) => {
    pose.clock(2, 15, 71);
    // The hand holds four each of 14 and 18, so two kongs are possible. The choices are stored
    // before the offer is made, and the count has to match the length of the list.
    Object.assign(g_GameData, { m_bGangMah: [0x14, 0x18], m_nGangCount: 2 });
    pose.offer(3, 0x16, AT_QCHOW | AT_ZCHOW | AT_HCHOW | AT_PENG | AT_AKONG);
  },
);

const turn = table(
  'own turn',
  2,
  [
    { name: '听雨', melds: [sets[1]], discards: '41 29 11 44 18 22 47 13 16 24 31 45' },
    {
      name: '南山客',
      gold: 98000,
      hand: 10,
      melds: [sets[2], sets[3]],
      discards: '46 31 19 28 12 43 26 41',
    },
    {
      name: '清风明月',
      gold: 1286000,
      hand: '12 13 14 15 15 15 16 17 18 21 22 23 27 28 29 41 16',
      discards: '43 44 11 29 47 18 24 12',
      laidOut,
    },
  ],
  (pose) => {
    const own = pose.seatAt(2).m_pMahNode;
    // This is the object inside the shared game data, not a copy, so the assignments below change
    // what the table reads.
    const { m_tJiaoInfo2: hints } = g_GameData;
    pose.clock(2, 3, 42);
    pose.seatAt(1).m_pHeadNode.SetBanker();
    // Parallel lists, one place for each discard that makes the hand ready: throwing 41 leaves
    // five winning tiles, throwing 16 leaves one.
    Object.assign(hints, { nJiao: 2, bMah: [0x41, 0x16], nTingCount: [5, 1] });
    // Details for the first discard, 41. Its five tiles and their remaining counts go together by
    // index and agree with the 5 in `nTingCount`.
    Object.assign(hints.sJiaoInfo2[0], {
      tingmah: [0x11, 0x14, 0x16, 0x17, 0x19],
      leftcnt: [2, 3, 1, 2, 2],
    });
    g_GameData.m_bCanPlay = 1;
    // The hand is refreshed only after hints and permission to play are set, as it would otherwise
    // be drawn from the old values.
    own.HandMahUpdate();
    // Counted from 0, place 15 of the hand above is 41, the first discard in the hints. Raising
    // another tile would not match the details filled in.
    own.HandMahUpNode(own.m_pImgHandMah[15]);
  },
);

/** Shows the offers together with the winning tiles: the player needs both to decide. */
const ready = (name: string, winsOn: readonly number[]) =>
  table(
    name,
    2,
    [
      { name: '听雨', discards: '41 29 11 44 18 22 47 13 16 24 31 45' },
      { name: '南山客', hand: 10, melds: [sets[2], sets[3]], discards: '46 31 19 28 12 43 26 41' },
      {
        name: '清风明月',
        gold: 1286000,
        hand: '12 13 14 15 15 15 15 16 17 18 21 22 23 27 28 29 41',
        discards: '43 44 11 29 47 18 24 12 41 29 11 44 18 22 47 13 16 24 31 45 22 23',
      },
    ],
    (pose) => {
      const own = pose.seatAt(2).m_pMahNode;
      const { m_tJiaoInfo2: hints } = g_GameData;
      pose.clock(2, 12, 42);
      // Four 15s in the hand make this one kong possible. It is stored before the offer below.
      Object.assign(g_GameData, { m_bGangMah: [0x15], m_nGangCount: 1, m_bCanPlay: 1 });
      pose.offer(2, 0, AT_AKONG | AT_HU);
      // The count comes from the list itself, so the two stay in step: `[0x11, 0x14]` gives a
      // count of 2 and two tiles left of each.
      Object.assign(hints, { nJiao: 1, bMah: [0x41], nTingCount: [winsOn.length] });
      Object.assign(hints.sJiaoInfo2[0], { tingmah: [...winsOn], leftcnt: winsOn.map(() => 2) });
      own.HandMahUpdate();
      // In this hand 41 is the last of 17 tiles, hence place 16 and not 15 as in 'own turn'.
      own.HandMahUpNode(own.m_pImgHandMah[16]);
    },
  );
const readyForFew = ready('ready for a few tiles', [0x11, 0x14]);
const readyForMany = ready('ready for many tiles', [0x11, 0x12, 0x13, 0x14, 0x15, 0x16, 0x17, 0x18, 0x19]);

/** Every place holds as much as it can. */
const full = table(
  'full',
  0,
  [
    {
      name: longestNames[0],
      gold: 99999999,
      hand: '12 12',
      melds: sets,
      discards: piles,
      laidOut: allLaidOut,
    },
    { name: longestNames[1], gold: 123456789012, hand: 2, melds: sets, discards: piles, laidOut: allLaidOut },
    { name: longestNames[0], hand: 2, melds: sets, discards: piles, laidOut: allLaidOut },
  ],
  (pose) => {
    // Different marks go to different seats, so that each head is also tested with its extra
    // signs, on top of the longest names and the largest sums.
    pose.clock(3, 10, 0);
    pose.seatAt(3).m_pHeadNode.SetOffline(true);
    pose.seatAt(0).m_pHeadNode.SetTuGuan(true);
    pose.seatAt(2).m_pHeadNode.SetRoomMaster();
    for (const { m_pHeadNode } of pose.scene.players) m_pHeadNode.SetUserStatus(16);
  },
);

/** All hands are open. The player and the far one, who has laid out tiles, have won on one discard. */
const wins = table(
  'wins',
  0,
  [
    {
      name: '清风明月',
      hand: '14 15 15 15 16 21 22 23 27 28 29 41 41',
      melds: [sets[4]],
      discards: '43 44',
      hu: 2,
    },
    {
      name: '南山客',
      hand: '11 12 13 16 16 17 18 24 28 29 41 43 45',
      melds: [sets[1]],
      discards: '45 31 19',
    },
    {
      name: '听雨',
      hand: '12 13 14 22 22 24 26 43 44 47 15',
      melds: [sets[2], sets[3]],
      discards: '41 29',
      laidOut,
      hu: 2,
    },
  ],
  (pose) => {
    pose.seatAt(2).m_pMahNode.MingMahSet(2, [0x15], 1);
    for (const { m_pHeadNode } of [pose.seatAt(0), pose.seatAt(3)]) m_pHeadNode.SetBanker();
    pose.seatAt(0).m_pHeadNode.SetRoomMaster();
  },
  '8局 金币 底分5 三人 无风 臭庄 自摸加番',
);

/** The list of missions with their gifts, and a player who has just got one. */
const gifts = table(
  'gifts',
  1,
  [
    { name: '南山客' },
    { name: '清风明月', hand: '14 15 15 15 16 21 22 23 27 28 29 41 41' },
    { name: '听雨', hand: 10 },
  ],
  ({ scene: { deal, m_pMissionNode: panel, m_pGetGiftNode: popups, node } }) => {
    // The server sends the missions while the dice still roll.
    deal.throwDice(fill(CMD_S_GameDice, { nDice1: 3, nDice2: 5 }));
    node.child('ButtonMission').active = true;
    // Only the three gift numbers are given, and the cast lets this partial record pass the type
    // check. Other fields are undefined, unlike in records made with `fill`.
    panel.SetMissionInfo2({ nTSJGift: 2, nZAGGift: 5, nTQXGift: 20 } as MissionInfo2);
    panel.ShowLayer(true);
    // Shows the same 20 that the list gives for `nTQXGift`, so panel and popup agree.
    popups[3].ShowGetGift(20);
  },
);

/**
 * Seats three players whose names and gold are given by chair, with the viewer on chair 1. `run`
 * decides what the end layer shows.
 */
const result = (
  name: string,
  names: readonly string[],
  gold: readonly number[],
  run: (layer: ThisPose['scene']['m_pEndLayer']) => void,
) =>
  table(
    name,
    1,
    [
      { name: names[0], gold: gold[0], hand: '12 13 14 22 22 24 26 43 44 47', melds: [sets[3], sets[2]] },
      {
        name: names[1],
        gold: gold[1],
        hand: '14 15 15 15 16 21 22 23 27 28 29 41 41 15',
        melds: [sets[4]],
      },
      {
        name: names[2],
        gold: gold[2],
        hand: '11 12 13 16 16 17 18 24 28 29 41 43 45',
        melds: [sets[1]],
        laidOut,
      },
    ],
    ({ scene: { m_pEndLayer: layer } }) => {
      run(layer);
      // Opened only after `run` has filled the layer, so that it appears with its content.
      layer.part(Popup).open();
    },
  );

const players = ['听雨', '清风明月', '南山客'];
const purses = [126000, 1286000, 98000];

const won = result('won', players, purses, (layer) => {
  // All lists go by chair. The viewer on chair 1 wins 48, of which chair 2, named as the loser,
  // pays 32 and chair 0 pays 16.
  const hand = {
    nWinLoseGold: [-16, 48, -32],
    dwHuType: [0, 1, 0],
    nLeiNum: [0, 4, 0],
    nBanker: 0,
    nLoser: 2,
  };
  layer.ShowWinLoseDetail(fill(CMD_S_GameEnd, hand));
});

const lost = result('lost', longestNames, [99999999, 123456789012, 5], (layer) => {
  // The viewer loses this time, and chair 2 takes the sum of both losses: 123456789 + 12345678 =
  // 135802467. The long numbers and names try the width of the columns. No loser is named, which
  // leaves that field to `fill`.
  const hand = {
    nWinLoseGold: [-123456789, -12345678, 135802467],
    dwHuType: [0, 0, 2],
    nLeiNum: [0, 12, 120],
    nBanker: 1,
  };
  layer.ShowWinLoseDetail(fill(CMD_S_GameEnd, hand));
});

const bill = result('bill', players, purses, (layer) => {
  // Makes chair 2 the owner of the table. This is written to the shared room before the layer is
  // filled, and it stays there after the entry is closed.
  g_the_game_room._the_table_info2.dwTableOwner = 2;
  layer.m_pBtnClose.active = false;
  // The totals of all rounds, by chair, again adding up to zero. The fee is added to the same
  // layer afterwards, with 2 diamonds against an original 3.
  layer.ShowRoundEnd(fill(CMD_S_GameEnd3, { nWinLose: [-46, 128, -82], nTime: 1024 }));
  layer.ShowDiamondFee(fill(CMD_GF_DiamondFee, { diamond: 2, orig: 3 }));
});

export default [
  claims,
  friends,
  choices,
  turn,
  readyForFew,
  readyForMany,
  full,
  wins,
  gifts,
  won,
  lost,
  bill,
];
