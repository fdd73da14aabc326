import { hosts, type LinkQuery, type MiniGame, type ShowHandler } from './hosts';

let runtime: MiniGame | null = null;
let newest: LinkQuery = {};
const note: ShowHandler = ({ query }) => {
  if (query?.type) newest = query;
};

/**
 * The link by which the user came to the mini game last. It waits here until a lobby can follow it: the user may have
 * to log on first, or come back so late that the client begins anew.
 */
export const arrivalLink = {
  /** Notes every link from the first call on. */
  listen() {
    if (runtime === hosts.miniGame) return;
    runtime = hosts.miniGame;
    newest = runtime.launchQuery();
    runtime.onShow(note);
  },

  /** Returns the link once; the next call gets an empty one. */
  take() {
    arrivalLink.listen();
    const link = newest;
    newest = {};
    return link;
  },
};
