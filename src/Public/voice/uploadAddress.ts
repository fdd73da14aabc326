/*
 * Turns the name of a clip into a promise of the address where it can be stored. The name goes to
 * the gate behind the server path, and the reply comes back through a callback. That either takes
 * the reply's token as the address or refuses with a `VoiceFailure` that carries the text for the
 * player.
 */
import { g_the_global_data } from '../../base/class_global_data';
import { Map as OrderedMap } from '../../base/containers';
import { gate, type WebReply } from '../../base/gate/gate';
import { readWebReply, refusals } from '../../base/gate/webReply';
import { HTTP_ALI_TOKEN } from '../../base/globalData/webPaths';
import { UrlEncodeString } from '../../base/UrlEncode2';
import { VoiceFailure } from './recorders/Recorder';

const unreadable = '上传录音回馈解析失败';
const texts = {
  transport: '上传录音异常({0})',
  unreadable,
  fields: unreadable,
  refused: refusals.withoutCode,
};

/** Asks the gate for an address at which a clip can be stored. */
export function uploadAddress(name: string): Promise<string> {
  const values = new OrderedMap<string>();
  values.add('ossObject', UrlEncodeString(g_the_global_data._str_voice_server_path + name));
  const url = g_the_global_data.make_url3(HTTP_ALI_TOKEN, values);
  return new Promise((take, refuse) => {
    const read = (_sender: null, reply: WebReply) => {
      const failure = readWebReply(reply, texts, ({ token }) => take(secure(String(token))));
      if (failure) refuse(new VoiceFailure(failure.text));
    };
    gate.channel.sendWeb(url, {}, read, undefined, name);
  });
}

/**
 * A page loaded over https may not send requests to http, so only the scheme changes.
 */
const secure = (address: string) => address.replace(/^http:/, 'https:');
