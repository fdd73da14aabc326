import { g_the_global_data, ownId } from '../../base/class_global_data';
import { Map as OrderedMap } from '../../base/containers';
import { NotificationCenter } from '../../base/NotificationCenter';
import { gettimestamp } from '../../base/tools/time';
import { isAlive } from '../../engine';
import { clipPlayer } from '../../platform/clipPlayer';
import { isAndroid, isIOS } from '../../platform/profile';
import { toast } from '../speech';
import { browserRecorder } from './recorders/browserRecorder';
import { androidRecorder, iosRecorder } from './recorders/hostRecorders';
import { type Recorder, VoiceFailure } from './recorders/Recorder';
import { uploadAddress } from './uploadAddress';

export const RECORDINFOMESSAGE = 'RECORDINFOMESSAGE';
export const RECORDERRORMESSAGE = 'RECORDERRORMESSAGE';

/**
 * Announced when the own clip is stored at `url` and can be played by others; `src` asked for the recording.
 */
export interface struct_record_info {
  url: string;
  sec: number;
  src: object;
}
export interface struct_record_error {
  message: string;
  src: object;
}

/** A clip that is being recorded or stored, with its data. */
interface Clip {
  /** Always ends in ".mp3", whatever the format: other clients recognise clips by that. */
  name: `${number}_${number}.mp3`;
  /** In seconds. */
  startedAt: number;
  src: object;
  recorder: Recorder;
}

/** Voice messages of every table and talk: records the user's own and plays all of them by their address. */
export class Record {
  /** Seconds of each clip, by name. */
  static readonly m_mapRecordSec = new OrderedMap<number>();
  private static clip: Clip | null = null;

  /** Prepares a new player for the next clip, even if the last one still plays. */
  static init() {
    clipPlayer.renew();
  }

  /** Starts a recording. Its result is announced with this `src`. */
  static startRecord(src: object) {
    Record.cancelRecord();
    clipPlayer.stop();
    const startedAt = gettimestamp();
    const name = `${ownId()}_${startedAt}.mp3` as const;
    const clip = { name, startedAt, src, recorder: recorderHere() };
    Record.clip = clip;
    clip.recorder.start(name, (reason) => {
      if (Record.clip === clip) Record.cancelRecord();
      tellFailure(clip, reason);
    });
  }

  static async stopRecord(): Promise<void> {
    const { clip } = Record;
    if (!clip) return;
    Record.clip = null;
    Record.addRecordSec(clip.name, gettimestamp() - clip.startedAt);
    try {
      const deliver = await clip.recorder.stop(clip.name);
      const stored = await deliver?.(await uploadAddress(clip.name));
      if (stored?.includes('.mp3')) tellAddress(clip, stored);
    } catch (reason) {
      tellFailure(clip, reason);
    } finally {
      Record.m_mapRecordSec.remove(clip.name);
    }
  }

  static cancelRecord() {
    const { clip } = Record;
    Record.clip = null;
    clip?.recorder.cancel(clip.name);
  }

  static get isRecording() {
    return Record.clip !== null;
  }

  /** Ends the recording of a scene that closes, so that it does not go on unseen. */
  static leave(src: object) {
    if (Record.clip?.src === src) Record.cancelRecord();
  }

  static addRecordSec(clip: string, seconds: number) {
    Record.m_mapRecordSec.add(clip, seconds);
  }

  /** Plays a clip. Addresses come from other players, so only web addresses are allowed. */
  static async playRecordByUrl(url: string) {
    if (!/^https?:\/\/.*\.mp3/i.test(url)) return console.error('No voice message:', url);
    const volume = isAndroid() || isIOS() ? g_the_global_data.get_effects_volume() : 1;
    if (!(await clipPlayer.play(url, volume))) toast('语音播放失败，请稍后再试');
  }
}

const recorderHere = () => (isAndroid() ? androidRecorder : isIOS() ? iosRecorder : browserRecorder);

function tellAddress({ src }: Clip, name: string) {
  const { _str_file_url, _str_voice_server_path } = g_the_global_data;
  const url = _str_file_url + _str_voice_server_path + name;
  const sec = Record.m_mapRecordSec.find(name) ?? 1;
  announce(RECORDINFOMESSAGE, { url, sec, src });
}

function tellFailure({ src }: Clip, reason: unknown) {
  if (!(reason instanceof VoiceFailure)) throw reason;
  const { message } = reason;
  announce(RECORDERRORMESSAGE, { message, src });
}

/** Announces the result. If the scene was closed meanwhile, the user reads that the message was not sent. */
function announce(what: string, outcome: struct_record_info | struct_record_error) {
  if (isAlive(outcome.src)) NotificationCenter.postNotification(what, outcome);
  else toast('您已离开，刚才的语音没有发出');
}
