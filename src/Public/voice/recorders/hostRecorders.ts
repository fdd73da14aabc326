import { g_the_global_data } from '../../../base/class_global_data';
import { class_tools } from '../../../base/class_tools';
import { Map as OrderedMap } from '../../../base/containers';
import { IosHostBridge } from '../../../ios/IosHostBridge';
import { app } from '../../../platform/app';
import { hosts } from '../../../platform/hosts';
import { put } from './put';
import { type Delivery, type Recorder, VoiceFailure } from './Recorder';

const failed = '录音失败';

/** Waits for an answer of the host; undefined when the time is up. */
const answerOf = <T>(milliseconds: number, ask: (answer: (value: T) => void) => void) =>
  new Promise<T | undefined>((take) => {
    setTimeout(take, milliseconds);
    ask(take);
  });

/** The Android app records into a file of the clip's name, and uploads that itself. */
export const androidRecorder: Recorder = {
  start(name) {
    app.pauseSounds();
    class_tools.start_record_voice(name);
  },

  async stop(name) {
    app.resumeSounds();
    const code = await answerOf<number>(10_000, (answer) =>
      class_tools.stop_record_voice(name, androidRecorder, answer),
    );
    if (code !== 0) throw new VoiceFailure(failed);
    return uploadByApp(name);
  },

  cancel(name) {
    app.resumeSounds();
    class_tools.stop_record_voice(name);
  },
};

const uploadByApp =
  (name: string): Delivery =>
  async (address) => {
    const { _the_user_data, _str_voice_local_path, _str_voice_server_path, _int_kindid } = g_the_global_data;
    const path = hosts.native.writablePath + _str_voice_local_path + name;
    const about = new OrderedMap<string>();
    about.add('userid', String(_the_user_data._int_user_id));
    about.add('dir', _str_voice_server_path);
    about.add('kindid', String(_int_kindid));
    const stored = await answerOf<string | null>(60_000, (end) => {
      underWay.set(name, end);
      class_tools.upload_file2(path, address, about, null, null, androidRecorder, uploadEnded);
    });
    if (stored === undefined) throw new VoiceFailure('上传录音超时，请重新录音');
    return stored;
  };

/**
 * Clips that the app uploads, by name. The app answers all uploads through the latest callback, so each
 * answer looks for its clip here.
 */
const underWay = new Map<string, (stored: string | null) => void>();

function uploadEnded(code: number, stored: string) {
  const [oldest = ''] = underWay.keys();
  const name = underWay.has(stored) ? stored : oldest;
  underWay.get(name)?.(code === 0 ? stored : null);
  underWay.delete(name);
  if (code !== 0) class_tools.show_messagebox(`on_upload_finish, param=${code}`, '提示');
}

/** The iOS app records and returns the file, which the client uploads. */
export const iosRecorder: Recorder = {
  start() {
    app.pauseSounds();
    IosHostBridge.startRecord();
  },

  async stop(name) {
    app.resumeSounds();
    const path = IosHostBridge.stopRecord();
    const clip = hosts.native.fileExists(path) && hosts.native.readFile(path);
    if (!clip || clip.length === 0) throw new VoiceFailure(failed);
    return put(name, clip);
  },

  cancel() {
    app.resumeSounds();
    IosHostBridge.cancelRecord();
  },
};
