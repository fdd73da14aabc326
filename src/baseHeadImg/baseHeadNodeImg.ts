/*
 * Shows one player's head picture: `SetUserData` picks the player and starts the first load, and
 * later notifications replace the picture when they name the same player.
 */
import { fill } from '../base/record';
import '../art/playerPictures';
import { g_the_face_manager } from '../base/class_face_manager';
import { g_the_global_data, HeadData, MSG_UPDATE_FACE_URL } from '../base/class_global_data';
import type { tagUserData } from '../base/GlobalDef';
import { NotificationCenter } from '../base/NotificationCenter';
import { Component, type Node, Sprite } from '../engine';

/** The head of a player; an uploaded picture comes as soon as it is known. */
export class baseHeadNodeImgUI extends Component {
  static override id = 'baseHeadNodeImg';
  m_pImgHead!: Node;
  m_nUserID = 0;

  override onLoad() {
    this.m_pImgHead = this.child('ImageHead');
  }

  /**
   * Paired with `onDisable`, so a disabled head gets no picture updates.
   */
  override onEnable() {
    NotificationCenter.addObserver(MSG_UPDATE_FACE_URL, this, this.OnFaceUrl);
  }

  override onDisable() {
    NotificationCenter.removeObserver(MSG_UPDATE_FACE_URL, this);
  }

  /**
   * Every enabled head gets each notification, so those for other players and those with an empty
   * address are dropped.
   */
  OnFaceUrl(user: number, face: string) {
    if (user === this.m_nUserID && face) g_the_face_manager.loadHeadImg(this.head, face, false, user);
  }

  /**
   * The id is stored before the load starts, so a notification during the load already matches the
   * new player.
   */
  SetUserData({ dwUserID, wFaceID, cbGender, dwUserRight }: tagUserData) {
    this.m_nUserID = dwUserID;
    const head = { userid: dwUserID, faceid: wFaceID, sex: cbGender, right: dwUserRight };
    g_the_global_data.loadHeadImg(this.head, fill(HeadData, head));
  }

  private get head() {
    return this.part(Sprite, 'ImageHead');
  }
}
