import { g_the_global_data } from '../../base/class_global_data';
import { g_the_web_socket } from '../../base/gateChannel/class_web_socket';
import type { Row } from '../../base/storage/TableStore';
import { askOwnCard } from '../settings/ownCard';
import { tell } from '../speech';

/**
 * Balances by which trades are recognised. Gold is none of them, because it changes for other reasons, too.
 */
export type Purse = '_int_gift' | '_int_ticket' | '_int_diamond';

/**
 * Name under which the device keeps the balances before a trade until its end is known, and those after it if they are
 * foretold.
 */
const KEY = 'open_trade';
const remembered = () => g_the_global_data.get_config_value(KEY);
export const rememberTrade = (before: unknown, foretold: unknown = '') =>
  g_the_global_data.set_config_value(KEY, `${before};${foretold}`);
export const forgetTrade = () => g_the_global_data.set_config_value(KEY, '');
/** Whether the end of a trade is still to be told, also of one from before a restart. */
export const isTradeOpen = () => remembered() !== '';

export const balancesIn = (purses: readonly Purse[], gain = 0) =>
  purses.map((purse) => `${purse}=${g_the_global_data._the_user_data[purse] + gain}`).join();

/**
 * Calls `act` once the server has told these balances. The gate may leave the diamonds out; then the user's own card
 * tells them.
 */
export function whenTold(userdata: Row, purses: readonly Purse[], act: () => void) {
  if (purses.some((purse) => isTold(userdata, purse))) return act();
  askOwnCard(whenTold, (card) => {
    if (!isTold(card, '_int_diamond')) return;
    g_the_global_data.set_self_diamond(Number(card.diamond));
    act();
  });
}

const isTold = (news: Row | undefined, purse: Purse) =>
  Number.isFinite(Number(news?.[purse.slice('_int_'.length)] ?? Number.NaN));

/** Whether a deal was made, by what it changes; undefined if something else has changed that, too. */
export function isMade(known: unknown, before: unknown, foretold: unknown) {
  if (known === before) return false;
  return foretold === undefined || known === foretold ? true : undefined;
}

/** Tells how a trade has ended; undefined if something else has changed the balances, too. */
export function tellTrade(isDone: boolean | undefined) {
  if (isDone === undefined) tell('余额有其他变动，请核对刚才的操作是否完成');
  else tell(isDone ? '刚才的操作已经完成' : '刚才的操作没有完成，您可以重试');
}

/**
 * Tells how a trade has ended that a crash or a closed scene has left without an answer, as soon as the gate tells the
 * balances. False if there is none.
 */
export function tellTradeOfBefore() {
  const listener = {
    OnWSMessage(_command: string, _message: Row, userdata: Row) {
      g_the_web_socket.DelCallback('userdata', listener);
      const [before, foretold] = remembered().split(';');
      if (!before) return;
      const purses = before.split(',').map((one) => one.split('=')[0] as Purse);
      whenTold(userdata, purses, () => {
        forgetTrade();
        tellTrade(isMade(balancesIn(purses), before, foretold || undefined));
      });
    },
  };
  const isOpen = isTradeOpen();
  if (isOpen) g_the_web_socket.AddCallback('userdata', listener);
  return isOpen;
}
