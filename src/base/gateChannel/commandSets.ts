/** Groups of JSON commands that one feature handles. */
export const MARKET = ['sellpm', 'buypm', 'pmhis', 'pmlist'];
export const RECORDS = ['frecordlist', 'get_goldroom_his'];
export const RANKS = ['rankgold', 'rankweek', 'rankaward', 'getaward'];
export const EXCHANGE = ['dhconfig', 'dhgift', 'getaddr', 'modaddr', 'dhhis'];
export const FRIENDS = [
  'find4num',
  'findid',
  'add4num',
  'addid',
  'addreq',
  'opreq',
  'delf',
  'flist',
  'finfo',
  'goodbad',
  'fchat',
  'fsound',
  'fstat',
  'fnew',
  'reqchat',
  'finvite',
  'reqgamedata',
  'sendgift',
];

/** Commands that only ask for data and change nothing. */
export const QUESTIONS = new Set([
  'pmlist',
  'pmhis',
  'frecordlist',
  'get_goldroom_his',
  'rankgold',
  'rankweek',
  'rankaward',
  'dhconfig',
  'getaddr',
  'dhhis',
  'flist',
  'finfo',
  'reqgamedata',
  'reqsig',
]);
