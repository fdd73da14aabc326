import {
  type CMD_GP_LogonError,
  ERC_GP_ACCOUNTS_NOT_EXIST,
  ERC_GP_AUTOREG_ERROR,
  ERC_GP_LONG_NULLITY,
  ERC_GP_PASSWORD_ERCOR,
} from '../../base/CMD_Plaza';
import { fromGbk } from '../../base/tools/encodings';

/** The text that the user reads after a refusal, and the step that follows. */
export interface Refusal {
  text: string;
  next: 'switch user' | 'choose again' | 'choose at once';
}

/** Codes from here on are not the account's fault. */
const NOT_THE_ACCOUNT = 100;

const wrongAccount = () => '请检查帐号或者密码';
const said = (text: string) => text || '登录失败';

const texts: { readonly [code: number]: (text: string) => string } = {
  [ERC_GP_ACCOUNTS_NOT_EXIST]: wrongAccount,
  [ERC_GP_PASSWORD_ERCOR]: wrongAccount,
  [ERC_GP_LONG_NULLITY]: said,
};

export function readRefusal({ lErrorCode: code, szErrorDescribe }: CMD_GP_LogonError): Refusal {
  const text = fromGbk(szErrorDescribe);
  const next = code >= NOT_THE_ACCOUNT ? 'choose again' : 'switch user';
  return {
    text: texts[code]?.(text) ?? `${said(text)}${code}`,
    next: code === ERC_GP_AUTOREG_ERROR ? 'choose at once' : next,
  };
}
