interface Activity {
  /** The picture shows `title` and `line`. */
  title: string;
  line: string;
  /** A place in the lobby, or a page. */
  url: string;
  /** The game to which it leads. Editions without that game don't have the activity. */
  game?: number;
}

export const activities: readonly Activity[] = [
  { title: '月圆人团圆', line: '看看今晚有什么好玩的', url: '/active/page?{ACTID}&{USERID}&{NICKNAME}' },
  { title: '充值有礼', line: '首充加赠，金币多多', url: 'pay' },
  { title: '礼券换好礼', line: '攒下礼券，换走好礼', url: 'exchange' },
  { title: '邀请有奖', line: '带上好友，一起领金币', url: 'promote' },
  { title: '好友开房', line: '约上三五好友，随时开局', url: 'openroom' },
  { title: '幸运扭一扭', line: '转一转，好运来', url: 'gashapon', game: 314 },
];
