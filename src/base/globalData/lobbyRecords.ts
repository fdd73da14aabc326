/** Makes a class whose members start with the given values; `reset` restores them. */
function structure<T extends object>(start: T) {
  class Structure {
    constructor() {
      this.reset();
    }

    reset() {
      Object.assign(this, start);
    }
  }
  return Structure as new () => T & { reset(): void };
}

/** The signed-in user. */
export class struct_global_user_data extends structure({
  _int_user_id: 0,
  _str_account: '',
  /** GBK, one character per byte. */
  _str_nick_name: '',
  _str_nick_name_utf8: '',
  _str_password: '',
  /** `USER_RIGHT_` bits. */
  _int_user_right: 0,
  _long_gold: 0,
  _long_score: 0,
  _long_charm: 0,
  _int_experience: 0,
  _int_face_id: 0,
  /** 0 female, anything else male. */
  _int_sex: 0,
  _int_win: 0,
  _int_lose: 0,
  _int_draw: 0,
  _int_escape: 0,
  _int_gift: 0,
  _int_ticket: 0,
  _str_mobile: '',
  _str_faceurl: '',
  _str_facepath: '',
  _int_diamond: 0,
  _int_pay: 0,
  _int_user_type: 0,
}) {
  /** The digest that opens room, bank and gate. `reset` keeps it; the next log-on replaces it. */
  _str_password_md5 = '';
}

/** A room of the log-on server's list. */
export class struct_room_data extends structure({
  _int_room_id: 0,
  _str_name: '',
  _int_online_count: 0,
  _str_address: '',
  _int_port: 0,
  _int_game_id: 0,
  _int_room_mode: 0,
  _int_room_kind: 0,
  _int_min_score: 0,
  _int_max_score: 0,
  _int_min_gold: 0,
  _int_max_gold: 0,
  _int_min_charm: 0,
  _int_max_charm: 0,
  _str_rule: '',
  /** 5 for friend rooms, 1 to 4 for gold rooms. */
  _int_station: 0,
}) {
  /** The bounds that apply, as `ROOM_LIMIT` bits. */
  _int_limit_mask = 0;
}

export class struct_game_data extends structure({
  _int_game_id: 0,
  _str_name: '',
  _int_online_count: 0,
  _int_min_version: 0,
  _int_max_version: 0,
}) {}

/** The data for entering a match. */
export class struct_match_req_data extends structure({
  userid: 0,
  optcode: 0,
  pageNum: 0,
  ranktype: 0,
  matchround: 0,
  matchID: 0,
  matchOwner: 0,
  kindID: 0,
  faceId: 0,
  right: 0,
  sex: 0,
  username: '',
  gameRule: '',
  ruleDesc: '',
  password: '',
}) {}

export class struct_match_owner_data extends structure({ matchId: 0, userid: 0, applyCnt: 0 }) {}

export class struct_notice_data extends structure({
  _int_id: 0,
  _int_type: 0,
  _str_title: '',
  _str_content: '',
  _str_date: '',
}) {}

/** A line of a conversation with the friend `_int_numid`. */
export class struct_history_msg extends structure({
  _int_numid: 0,
  _int_chattype: 0,
  _int_voicetime: 0,
  _str_msg: '',
  _str_path: '',
  _int_chattime: 0,
  _int_fromnumid: 0,
}) {}

/** A line of the lobby chat. */
export class struct_broadcast_data extends structure({
  _int_numid: 0,
  _int_faceid: 0,
  _int_right: 0,
  _int_pay: 0,
  _str_nickname: '',
  _str_msg: '',
}) {}

/** A friend, or a player found by a search. */
export class struct_friend_info extends structure({
  _int_numid: 0,
  _int_faceid: 0,
  _int_right: 0,
  _long_long_gold: 0,
  _int_gift: 0,
  /** 0 offline, 1 online, 2 in a game. */
  _int_online: 0,
  _int_pay: 0,
  /** Relation to the user; -1 until a friend list brings it. */
  _int_status: -1,
  _int_chattime: 0,
  _int_vip: 0,
  _str_nickname: '',
  _str_city: '',
  _str_msg: '',
  _int_diamond: 0,
}) {}

/** A friend command to the gate. */
export class struct_friend_ws_msg extends structure({
  userid: 0,
  opcode: -1,
  action: -1,
  presentid: -1,
  number: '',
  value: '',
  time: 0,
}) {}

/** Outcome of a relayed web request; flag 0 means success. */
export class struct_receive_web_msg extends structure({ flag: 0, result: '', tag: '' }) {}

export class struct_active_info extends structure({
  id: 0,
  index: 0,
  title: '',
  img: '',
  url: '',
  imgver: 0,
  flag: 0,
  isdown: 0,
}) {}

/** A command that a web page gives through a link. */
export class struct_url_info extends structure({ arg: '', url: '', flag: 0 }) {}

export class struct_product_data extends structure({
  _str_product_id: '',
  _str_title: '',
  _str_content: '',
  _int_price: 0,
  _int_gold: 0,
  _int_icon: 0,
}) {}

export class struct_bill_data extends structure({
  _int_time: 0,
  _int_kindid: 0,
  _int_passwd: 0,
  nick0: '',
  nick1: '',
  nick2: '',
  nick3: '',
  score0: 0,
  score1: 0,
  score2: 0,
  score3: 0,
}) {}

export class struct_sign_data extends structure({ _int_index: 0, _int_gold: 0 }) {}

export class struct_commend_data extends structure({
  _str_keyword: '',
  _str_downloadurl: '',
  _str_executionurl: '',
}) {}
