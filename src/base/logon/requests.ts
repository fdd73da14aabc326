import {
  CMD_GP_AutoReg2,
  CMD_GP_Login3rd,
  CMD_GP_LogonByAccounts2,
  CMD_GP_RegisterAccounts2,
  SUB_GP_AUTOREG2,
  SUB_GP_LOGIN3RD,
  SUB_GP_LOGON_ACCOUNTS2,
  SUB_GP_REGISTER_ACCOUNTS2,
} from '../CMD_Plaza';
import { g_the_global_data } from '../class_global_data';
import { class_tools } from '../class_tools';
import { LOGON_TYPE } from '../lobby_define';
import { fill } from '../record';
import { introduce } from '../socket/introduce';
import { toGbk } from '../tools/encodings';

const { LOGON_KIND_TEMP, LOGON_KIND_LOCAL, LOGON_KIND_REGNONICK, LOGON_KIND_3RD_START } = LOGON_TYPE;

/** Whether another service has checked the user: the messenger, or the phone by a code. */
export const isVouched = (kind: number) => kind > LOGON_KIND_3RD_START;

/** The request of a log-on: sub id and record. Undefined for an unknown kind. */
export function logonRequest(kind: number, account: string, digest: string) {
  const request = body(kind, accountBytes(account), digest);
  if (!request) return undefined;
  const [, record] = request;
  record.szLocalMac = g_the_global_data.get_client_serial();
  record.dwClientIP = g_the_global_data._dw_real_ip;
  introduce(record.logoninfo);
  return request;
}

/** The bytes of an account's name. Devices keep some from earlier versions, which have been such bytes since then. */
const accountBytes = (name: string) => (/[^\0-\xff]/.test(name) ? toGbk(name) : name);

function body(kind: number, szAccounts: string, digest: string) {
  if (isVouched(kind)) {
    const usertype = kind - LOGON_KIND_3RD_START;
    const record = fill(CMD_GP_Login3rd, { szAccounts, szToken: digest, usertype });
    return [SUB_GP_LOGIN3RD, record] as const;
  }
  const szPassWord = digest;
  switch (kind) {
    case LOGON_KIND_TEMP:
      return [SUB_GP_AUTOREG2, fill(CMD_GP_AutoReg2, { szPassWord })] as const;
    case LOGON_KIND_LOCAL: {
      const record = fill(CMD_GP_LogonByAccounts2, { szAccounts, szPassWord });
      return [SUB_GP_LOGON_ACCOUNTS2, record] as const;
    }
    case LOGON_KIND_REGNONICK: {
      const record = fill(CMD_GP_RegisterAccounts2, { szAccounts, szPassWord });
      return [SUB_GP_REGISTER_ACCOUNTS2, record] as const;
    }
  }
}

/**
 * The digest of a password. A remembered account has the digest itself as its password, recognised by its
 * length.
 */
export function passwordDigest(kind: number, password: string) {
  return kind === LOGON_KIND_LOCAL && password.length >= 32 ? password : class_tools.md5(password);
}

/** A random password of nine digits for a guest, who never sees it. */
export function guestPassword() {
  const [number] = crypto.getRandomValues(new Uint32Array(1));
  return String(number % 1e9).padStart(9, '0');
}
