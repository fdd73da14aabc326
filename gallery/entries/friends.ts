/*
 * Shows the friend centre in many states: lists, talks, searches, cards, presents and the choice
 * of friends for a room. One function prepares them all. It sets the player, stubs the socket,
 * empties the global stores of friends and messages, opens the centre and tells it its friends.
 * Each sample then goes on from there, by calling the centre's methods and handing it the messages
 * that the server would send.
 */
import { g_config } from '../../src/base/class_config';
import { g_the_global_data, SCENE_ROOM } from '../../src/base/class_global_data';
import { g_the_web_socket } from '../../src/base/gateChannel/class_web_socket';
import { struct_room_data } from '../../src/base/globalData/lobbyRecords';
import { fill } from '../../src/base/record';
import { call, delay, sequence, Toggle } from '../../src/engine';
import { FriendLayer } from '../../src/Public/friends/FriendLayer';
import { friendLayer } from '../../src/Public/friends/FriendLayer.prefab';
import { ChatVoice } from '../../src/Public/friends/talk/ChatVoice';
import { message } from '../../src/Public/friends/talk/messages';
import { type Friend, infoOf, people, tellFriends } from '../friends';
import { bringGames, staged } from '../staged';

/**
 * A player who is not among `people`. The samples send this one with index 7 and find the row
 * again as 1008.
 */
const asking: Friend = ['小鱼儿', '绵阳', 1, 5000, 3];

/** The friend centre, with answers as the sample needs them. */
function friends(name: string, run: (centre: FriendLayer) => void, count = people.length) {
  return staged(`friends, ${name}`, 'lobby', [friendLayer()], (scene) => {
    g_config.init_parameter(205);
    bringGames();
    Object.assign(g_the_global_data._the_user_data, {
      _int_user_id: 1048576,
      _int_face_id: 2,
      _int_diamond: 3280,
    });
    g_the_global_data._the_user_data._int_experience = 100;
    g_the_global_data.set_curr_scene(SCENE_ROOM);
    // Set anew for each sample, because one of them makes `send` fail. With this stub no reply
    // comes by itself, so the samples pass replies to OnWSMessage themselves.
    Object.assign(g_the_web_socket, { m_bIsAuthSuccess: true, send: () => true });
    // These stores are global and outlive a sample. Without clearing them, the requests and talks
    // of one sample would turn up in the next.
    for (const known of [
      'm_MapFriendInfo',
      'm_MapNoticeAddFriend',
      'm_MapHistoryMsg',
      'm_sNoticeConv',
    ] as const) {
      g_the_global_data[known].clear();
    }
    const centre = scene.getComponentBelow(FriendLayer)!;
    centre.ShowLayer(true);
    // Repeats the known people in turn until `count` is reached, so 200 friends need no more data.
    // A count of 0 sends an empty list.
    tellFriends(
      centre,
      Array.from({ length: count }, (_, i) => people[i % people.length]),
    );
    // By now the centre is open and knows its friends, so `run` can look up rows.
    run(centre);
  });
}

/**
 * Checks the toggle of the tab instead of showing the page directly.
 */
const open = (centre: FriendLayer, tab: 'm_pCBCardFriend' | 'm_pCBConvr') => {
  centre.main[tab].isChecked = true;
};

/** Opens the menu of a row when the panel has moved in. */
const openMenu = (centre: FriendLayer, id: number) =>
  centre.node.runAction(
    sequence(
      delay(0.5),
      call(() => centre.main.m_pCardFriendLayer.rowOf(id)!.OnBtnAction()),
    ),
  );

/**
 * The same id as in the messages of `chat`, so that the talk opened with it has something to show.
 */
const talk = { m_iNumid: 1001, m_strUserName: '听雨', m_iFaceid: 1 };

/**
 * Puts four messages, one of them spoken, into the global history of friend 1001. This has to
 * happen after the stores are cleared, so it is called from within the samples.
 */
function chat() {
  const said = [
    message(1001, 'friend', { text: '今晚八点打两圈，来吗？' }),
    message(1001, 'own', { text: '来！我叫上南山客' }),
    message(1001, 'friend', { url: 'a.mp3', seconds: 8 }),
    message(1001, 'own', {
      text: '好，房间开好喊我。我先去吃个饭，回来大概要半个小时，你们先打着，别等我。',
    }),
  ];
  // One fixed time for all four, so that the talk does not depend on the clock.
  for (const one of said) Object.assign(one, { _int_chattime: 1_709_640_000 });
  g_the_global_data.m_MapHistoryMsg.add(1001, said);
}

/**
 * A complete card of the first friend: the fields of the list, and those that only the card adds.
 */
const card = {
  ...infoOf(people[0], 0),
  charm: 56,
  sig: '打牌是为了交朋友',
  isf: 0,
  el: 4,
  gl: 8,
  gp: 0.62,
  pid: 0,
  ip: '203.0.113.20',
};

export default [
  friends('talk beside the list', (centre) => {
    // The request arrives before the tab is opened, so it belongs to the list from the start.
    centre.OnWSMessage('addreq', { friendinfo: infoOf(asking, 7) });
    open(centre, 'm_pCBCardFriend');
    chat();
    centre.chat.ShowLayer(talk.m_iNumid, talk.m_strUserName, talk.m_iFaceid, true);
    centre.chat.m_pTFChat.text = '发不出去的话';
    // From here on sending fails, just before the send button is pressed, so the sample shows what
    // becomes of words that do not get out.
    Object.assign(g_the_web_socket, { send: () => false });
    centre.chat.OnClickSend();
  }),
  friends('talk by voice', (centre) => {
    open(centre, 'm_pCBCardFriend');
    chat();
    centre.chat.ShowLayer(talk.m_iNumid, talk.m_strUserName, talk.m_iFaceid, true);
    centre.chat.part(ChatVoice).OnBtnVoice();
  }),
  friends('200 of them', (centre) => open(centre, 'm_pCBCardFriend'), 200),
  friends('none yet', (centre) => open(centre, 'm_pCBCardFriend'), 0),
  friends('conversations', (centre) => {
    chat();
    // Together with the talk from `chat`, three people have messages now.
    for (const userid of [1002, 1005]) {
      centre.OnWSMessage('fchat', { userid, msg: '在吗？三缺一，就等你了，快点来成都初级场找我们' });
    }
    open(centre, 'm_pCBConvr');
  }),
  friends('ways to new ones', () => {}),
  friends('found by number', (centre) => {
    centre.search.ShowLayer(true);
    centre.OnWSMessage('findid', { rescode: 0, friendinfo: infoOf(asking, 7) });
  }),
  friends('nobody found', (centre) => {
    centre.search.ShowLayer(true);
    centre.OnWSMessage('findid', { rescode: 1, resmsg: '没有这位玩家' });
  }),
  friends('four digits', (centre) => centre.guide.ShowLayer(true)),
  friends('face to face', (centre) => {
    centre.guide.ShowLayer(true);
    // The digits have to be in the field before OnBtnOK reads them. The people found are then
    // delivered as a reply.
    centre.guide.m_pTFNum.text = '2580';
    centre.guide.OnBtnOK();
    centre.OnWSMessage('find4num', { rescode: 0, friendlist: people.map(infoOf) });
  }),
  friends('menu of a request', (centre) => {
    centre.OnWSMessage('addreq', { friendinfo: infoOf(asking, 7) });
    open(centre, 'm_pCBCardFriend');
    openMenu(centre, 1008);
  }),
  friends('menu of a friend who plays', (centre) => {
    open(centre, 'm_pCBCardFriend');
    openMenu(centre, 1001);
  }),
  friends('card', (centre) => {
    centre.card.ShowLayer(true, 1001);
    centre.OnWSMessage('finfo', { rescode: 0, friendinfo: card });
  }),
  friends('card of a newcomer', (centre) => {
    centre.card.ShowLayer(true, 1005);
    // Takes out three fields to get a card with gaps. The order of the spreads matters: the fields
    // of the fifth person replace those of the first, and `isf` comes last so that nothing
    // replaces it.
    const { sig: _, pid: __, ip: ___, ...bare } = card;
    centre.OnWSMessage('finfo', { rescode: 0, friendinfo: { ...bare, ...infoOf(people[4], 4), isf: 1 } });
  }),
  friends('card without a line', (centre) => {
    centre.card.ShowLayer(true, 1001);
    // Calls the timeout directly, so the sample need not wait for it.
    centre.card.m_pLoadingLayer.OnTimeout();
  }),
  friends('card of nobody', (centre) => {
    centre.card.ShowLayer(true, 1001);
    centre.OnWSMessage('finfo', { rescode: 1, resmsg: '没有这位玩家' });
  }),
  friends('card, games', (centre) => {
    centre.card.ShowLayer(true, 1001);
    // The tab is changed first, and the figures come in afterwards.
    centre.card.part(Toggle, 'panel/tabs/CheckBox_Profile').isChecked = true;
    const gamedata = [
      [121, 40, 14],
      [205, 1286, 668],
      [108, 96, 56],
      [212, 12, 3],
    ].map(([kindid, allcnt, wincnt]) => ({ kindid, allcnt, wincnt }));
    // Each line holds the kind of game, the games played and the games won, such as 14 of 40.
    centre.OnWSMessage('reqgamedata', { rescode: 0, gamedata });
  }),
  friends('presents', (centre) => centre.presents.ShowLayer(true, 1001)),
  friends('friends for a room', (centre) => {
    centre.picker.ShowLayerEx();
    for (const id of [1001, 1003]) centre.picker.rowOf(id)!.pick(true);
  }),
  friends('game of a room', (centre) => {
    // The games on offer come from the global room data, so it is filled before OnBtnNext moves
    // on.
    g_the_global_data._vector_room_data = [205, 108, 121, 212].map((kind) =>
      fill(struct_room_data, { _int_game_id: kind, _int_station: 5 }),
    );
    centre.picker.OnBtnNext();
    // Takes the last row, however many there are.
    centre.games.rows.at(-1)!.m_cbGameSel.isChecked = true;
  }),
];
