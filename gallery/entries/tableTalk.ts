/*
 * Poses the chat panel of a table and the talk above the seats. Opening a tab yields the chat
 * history, which some entries fill with words and voice clips; others send emotions, phrases or
 * voice straight to the scene, once or in a repeating round.
 */
import { Toggle } from '../../src/engine';
import { atPlay, overAndOver, type TablePose } from '../mahjong/atPlay';

const [south, own, west] = [0, 1, 2];

const open = (pose: TablePose, page: 'Emotion' | 'Talk' | 'Chat') => {
  const chat = pose.scene.m_pGameChatLayer;
  chat.ShowLayer(true);
  // Checked after the layer is shown, to pick the page for the entry.
  chat.node.child(`ChatLayer2/panel/tabs/CheckBox_${page}`).getComponent(Toggle)!.isChecked = true;
  return chat.history;
};

const long =
  '打完这圈我来替一位，你们先聊着，我去把门口的快递拿进来，顺便烧壶水，谁要喝茶现在说，过时不候啊各位';

/** Texts and voice clips by chair; a number is the length of a clip in seconds. */
const said: readonly [chair: number, words: string | number][] = [
  [west, '这把手气不错啊'],
  [south, 12],
  [own, '承让承让'],
  [west, long],
  [own, 5],
  [south, '<b>哈哈</b> 好的'],
];

function chat(pose: TablePose, talk: typeof said) {
  const history = open(pose, 'Chat');
  for (const [chair, words] of talk) {
    const user = pose.scene.playerAt(chair)!;
    // The type decides: 12 becomes a voice clip of 12 seconds, a string becomes a line of text.
    // The order of `talk` is the order in the history.
    if (typeof words === 'number') history.AddVoice(user, 'clip.mp3', words);
    else history.AddChat(user, words);
  }
}

export default [
  atPlay('table talk, emotions', (pose) => {
    open(pose, 'Emotion');
    overAndOver(pose, 2.6, () => {
      pose.scene.PlayEmotion(own, 1);
      pose.scene.ShowChat(west, '快点出牌咯，准想什么咯');
    });
  }),
  atPlay('table talk, phrases', (pose) => {
    open(pose, 'Talk');
    pose.scene.ShowVoice(west, 12);
  }),
  atPlay('table talk, words', (pose) => chat(pose, said)),
  atPlay('table talk, nothing said', (pose) => chat(pose, [])),
  atPlay('table talk, everybody at once', (pose) => {
    for (const chair of [south, own, west])
      pose.scene.ShowChat(chair, chair === west ? long : '哎呀，一手烂牌');
  }),
  atPlay('table talk, faces', (pose) => {
    // Lives outside the repeated step, so the faces go on: 0, 1, 2, then 3, 4, 5. After eight
    // rounds `% 24` starts again at 0.
    let face = 0;
    overAndOver(pose, 2.6, () => {
      for (const chair of [south, own, west]) pose.scene.PlayEmotion(chair, face++ % 24);
    });
  }),
];
