import { toast } from '../../Public/speech';
import type { LobbyScene } from '../LobbyScene';

/** Something that leads the player to a table, and that can be given up before it gets there. */
interface Way {
  giveUp(): void;
}

/**
 * The present way to a table: into a room, or to a replay. What the player begins last wins: it ends the one
 * before, and it alone has the loading overlay.
 */
export class WayIn {
  private present: Way | null = null;

  constructor(private readonly lobby: LobbyScene) {}

  /** Begins a way, or lets the present one take some more time. */
  begin(way: Way, limit?: number) {
    if (!this.isOn(way)) this.present?.giveUp();
    this.present = way;
    this.lobby.m_pLoadingLayer.ShowLoading(true, limit, this);
  }

  isOn(way: Way) {
    return this.present === way;
  }

  /** Returns false if that way has ended before. */
  end(way: Way) {
    if (!this.isOn(way)) return false;
    this.present = null;
    this.lobby.m_pLoadingLayer.ShowLoading(false, 0, this);
    return true;
  }

  /** Called when the overlay's time is up: the player does not wait any more, and must not be led away later. */
  waitedInVain(text: string) {
    this.present?.giveUp();
    this.present = null;
    toast(text);
  }
}
