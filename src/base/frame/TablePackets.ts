/*
 * Sorts the packets that all games share by their sub number and turns each into a call on the
 * scene. Nothing is returned by `askForTable` itself: its answers arrive later through `take`,
 * where the option packet updates `_the_option` and the scene packet is passed on with the status
 * held there. Chat and messages must match their stated length before the scene hears them.
 */
import { byteList } from '../codec/text';
import { HEAD_SIZE } from '../GlobalDef';
import {
  CMD_GF_Info,
  CMD_GF_Message,
  CMD_GF_UserChat,
  MDM_GF_FRAME,
  SMT_CLOSE_GAME,
  SUB_GF_INFO,
  SUB_GF_MESSAGE,
  SUB_GF_OPTION,
  SUB_GF_SCENE,
  SUB_GF_USER_CHAT,
} from '../GlobalFrame';
import { readBuffer, sizeof } from '../lobby_define';
import { fill } from '../record';
import { readBody } from '../socket/bodies';
import { GBK2UTF8 } from '../tools/encodings';
import type { class_game_frame } from './class_game_frame';

/** Packets that all games share: the state of the table, chat and messages. */
export class TablePackets {
  constructor(private readonly scene: class_game_frame) {}

  /** Asks for the state of the table. The server answers with the option and the scene packet. */
  askForTable() {
    const info = fill(CMD_GF_Info, { bAllowLookon: this.scene._the_option.bAllowLookon });
    this.scene.send_data2(MDM_GF_FRAME, SUB_GF_INFO, info, sizeof(info));
  }

  /** Handles a packet. Returns false if it can't be read. */
  take(sub: number, view: DataView, size: number) {
    const { scene } = this;
    switch (sub) {
      case SUB_GF_OPTION:
        // Fills the scene's own record in place, so the scene packet below is told with this
        // status only if the option came first.
        readBuffer(scene._the_option, HEAD_SIZE, view, HEAD_SIZE + size);
        return true;
      case SUB_GF_SCENE:
        return scene.on_game_scene_message(scene.get_game_status(), scene.is_look_mode(), view, size);
      case SUB_GF_USER_CHAT:
        return this.takeChat(readBody(CMD_GF_UserChat, view, size, 16), size);
      case SUB_GF_MESSAGE:
        return this.takeMessage(readBody(CMD_GF_Message, view, size, 5), size);
      default:
        return true;
    }
  }

  private takeChat(chat: CMD_GF_UserChat | undefined, size: number) {
    // The text must fill the rest of the body exactly: with `wChatLength` 2 only a size of 18
    // passes.
    if (!chat || size !== 16 + chat.wChatLength) return false;
    const sender = this.scene.get_user_data_by_user_id(chat.dwSendUserID);
    // Chat from an unknown sender is dropped but counts as handled, since false stands for an
    // unreadable packet.
    return !sender || this.scene.on_game_user_chat(sender, byteList(chat.szChatMessage));
  }

  private takeMessage(message: CMD_GF_Message | undefined, size: number) {
    if (!message || size !== 4 + message.wMessageLength) return false;
    const text = byteList(message.szContent);
    this.scene.on_system_message(message.wMessageType, text);
    // Comes after `on_system_message`, so the scene hears the message while its table is still
    // filled.
    if (message.wMessageType & SMT_CLOSE_GAME) this.scene.beClosed(GBK2UTF8(text), true);
    return true;
  }
}
