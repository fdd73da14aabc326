import { appPackage } from '../android/waiting';
import { isAndroid } from '../platform/profile';
import { g_the_global_data } from './class_global_data';
import { Map as OrderedMap } from './containers';
import { editions, gamesOf } from './editions';
import type { Edition } from './editions/Edition';
import { addresses, identity, watchedReplay } from './editions/parameters';
import { type Game, games } from './games';
import { set } from './record';
import { settings } from './settings';

/** The edition's games with their names and scenes, its phrases, and its texts for sharing. */
export class class_config {
  readonly m_MapPayment = new OrderedMap<string>();
  readonly m_MapSelectGame = new OrderedMap<string>();
  m_vSelectGame: number[] = [];
  readonly m_MapGameScene = new OrderedMap<string>();
  readonly m_MapMatchGame = new OrderedMap<string>();
  m_vMatchGame: number[] = [];
  readonly m_MapProfile = new OrderedMap<string>();
  readonly m_MapGameTalk = new OrderedMap<string[]>();
  readonly m_mapNoChatGameID = new OrderedMap<string>();
  /** Set when sessions give the address list up. */
  private usesAddressList?: boolean;
  /** Log on to the test server. The settings screen switches it, for the next start of the log-on scene. */
  m_bIsTestLogin = false;
  m_strShare: string[] = [];
  readonly m_strShareImgUrl = new OrderedMap<string>();
  readonly m_MapGameScripts = new OrderedMap<string>();
  m_strLocal = '';
  m_strSF = '';
  m_strCS = '';

  /** Whether sessions use the address list. Asked each time, because the app may say after loading where it runs. */
  get m_bIsOpenAntiAttack() {
    return this.usesAddressList ?? isAndroid();
  }
  set m_bIsOpenAntiAttack(isOpen: boolean) {
    this.usesAddressList = isOpen;
  }

  /** Makes this client the edition of that kind. An unknown kind leaves everything as it was. */
  init_parameter(kind: number) {
    const edition = editions[kind];
    if (edition) {
      const given = settings.editions[kind];
      set(g_the_global_data, {
        ...identity(kind, edition, given),
        ...addresses(kind, edition, given),
        _bool_OpenAntiAttack: this.m_bIsOpenAntiAttack,
        _bool_TestLogin: this.m_bIsTestLogin,
      });
      appPackage.miniProgramId = given.miniProgramId;
      this.takeGames(edition);
      this.takeTexts(edition, given.sharePictures);
    }
    set(g_the_global_data, watchedReplay());
  }

  /** What a list calls a game. One that it has no name for goes by its common name. */
  nameIn(names: OrderedMap<string>, kind: number) {
    return names.find(kind) ?? g_the_global_data.m_MapGameName.find(kind) ?? '';
  }

  /** The picture on the edition's cards in the messenger, where a game has none of its own. */
  get sharePicture() {
    return this.m_strShareImgUrl.find(g_the_global_data.get_kind_id() === 298 ? 298 : 0) ?? '';
  }

  /** The packaged picture on an invitation of the Android app. */
  GetShareImgLogo(kind = 0) {
    if (kind === 0) return 'assets/local/wx_share.png';
    const picture = [102, 103, 106, 110, 197].includes(kind) ? 'ddz' : kind;
    return `assets/local/game/${picture}.png`;
  }

  private takeGames(edition: Edition) {
    const { choice, matches, silent, atOnce, names, recordNames, profileNames } = edition;
    const played = gamesOf(edition);
    this.m_vSelectGame = [...choice];
    this.m_vMatchGame = [...matches];
    fill(this.m_MapSelectGame, { ...namesOf(choice), ...names });
    fill(this.m_MapPayment, { ...namesOf(choice), ...names, ...recordNames });
    fill(this.m_MapProfile, { ...namesOf(choice), ...names, ...profileNames });
    fill(this.m_MapMatchGame, namesOf(matches));
    fill(this.m_mapNoChatGameID, namesOf(silent));
    fill(
      this.m_MapGameScene,
      byKind(played, ({ scene }) => scene),
    );
    const later = played.filter((kind) => !atOnce.includes(kind));
    fill(
      this.m_MapGameScripts,
      byKind(later, ({ folder }) => folder),
    );
  }

  private takeTexts(edition: Edition, pictures: Record<string, string>) {
    fill(this.m_MapGameTalk, { ...byKind(edition.choice, () => edition.phrases), ...edition.otherPhrases });
    for (const key of edition.sharePictures) this.m_strShareImgUrl.add(key, pictures[key]);
    this.m_strShare = [...edition.shareTexts];
    this.m_strLocal = edition.dialect;
    this.m_strSF = edition.province;
    this.m_strCS = edition.city;
  }
}

export const g_config = new class_config();

/** What the table of games says of these kinds. It lacks games that only lists know. */
function byKind<T>(kinds: readonly number[], read: (game: Game) => T): Record<string, T> {
  return Object.fromEntries(
    kinds.flatMap((kind) => {
      const game = games[kind];
      return game ? [[kind, read(game)]] : [];
    }),
  );
}

const namesOf = (kinds: readonly number[]) => byKind(kinds, ({ name }) => name);

/** Adds all entries but empty texts. */
function fill<T>(map: OrderedMap<T>, entries: Record<string, T>) {
  for (const [key, value] of Object.entries(entries)) if (value !== '') map.add(key, value);
}
