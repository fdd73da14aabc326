import type { GameScene119 } from '../../src/Game119/GameScene119';

export const game = 'Torvan打十';
export const bury = 'Canvas/AskPanel/Button_KouDi';
export const result = 'Canvas/Image_End_Flag';
/**
 * Path of the scenery once the player has led several parts at once and the server has accepted them:
 * `nextTouches` then renames it.
 */
export const thrown = 'Canvas/thrown';

/**
 * Runs on the page: the touches of a player who calls trump as soon as possible, buries the last eight cards,
 * leads several parts at once, else follows the hint, and after a hand gets ready for the next. The lead is three
 * aces and kings of a suit, which stand because each is the highest of its kind, or else a whole suit.
 */
export function nextTouches() {
  const { stage, nodeAt, canBePressed } = window.engineHook;
  const table = nodeAt('Canvas').getComponent('GameScene119') as GameScene119;
  const { data, logic, m_pCardLayer: layer, m_pOutCardNode: rows } = table;
  const hand = layer.getAllCards();
  const card = (place: number) => `Canvas/CardLayer/HandNode_2/card${place}`;
  const places = (isWanted: (card: number, place: number) => boolean) =>
    hand.flatMap((one, place) =>
      isWanted(one, place) !== layer.handCardsData[place] > 0xff ? [card(place)] : [],
    );

  const thrown = rows[2].get_out_cards();
  const isLead =
    data._byte_first_cards.slice(0, data._int_first_cards_count).sort().join() === thrown.sort().join();
  const scenery = stage.find('Canvas/scenery');
  if (scenery && isLead && data._first_out_comb.cardtype === 5) scenery.name = 'thrown';

  const suits = [0, 1, 2, 3].map((suit) => `ImageChoseZhuBg/CheckBoxColor_${suit}`);
  const offers = ['ButtonReady', ...suits, 'AskPanel/Button_NoBao'].map((name) => `Canvas/${name}`);
  const offer = offers.find(canBePressed);
  if (offer) return [offer];
  if (stage.find('Canvas/AskPanel/Button_KouDi')?.activeInHierarchy) {
    return [...places((_, place) => place >= hand.length - 8), 'Canvas/AskPanel/Button_KouDi'];
  }
  if (!stage.find('Canvas/ActionPanel')?.activeInHierarchy) return [];
  const play = 'Canvas/ActionPanel/Button_play';
  if (data._int_max_cards_count > 0) return ['Canvas/ActionPanel/Button_hint', play];
  const highest = hand.filter((one) => [1, 13].includes(one & 0xf) && !logic.isTrump(one));
  const ofSuit = (card: number) => highest.filter((one) => logic.is_same_color_card(one, card));
  const best = highest.find((card) => ofSuit(card).length === 3);
  if (best) return [...places((one) => ofSuit(best).includes(one)), play];
  const last = hand.at(-1)!;
  return [...places((one) => logic.is_same_color_card(one, last)), play];
}
