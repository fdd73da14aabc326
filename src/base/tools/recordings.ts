import { AndroidHostBridge } from '../../android/AndroidHostBridge';
import { isAndroid } from '../../platform/profile';
import { type structCallback, waitingFor } from '../../platform/structCallback';
import { Map as OrderedMap } from '../containers';

type Target = structCallback['ptr'];
type Method = structCallback['fun'];

/** The method to call at the end of a voice recording. */
export class RecordData {
  ptr_callback_object_finish: Target = null;
  ptr_callback_fun_finish: Method = null;
}

/** Recordings that the host has not finished yet, by file name. */
export const g_mapRecordData = new OrderedMap<RecordData>();

export function start_record_voice(file: string) {
  if (!isAndroid()) return;
  g_mapRecordData.add(file, new RecordData());
  AndroidHostBridge.startRecordVoiceJNI(file);
}

/** Ends a recording. Without a method to call, it is dropped. */
export function stop_record_voice(file: string, target: Target = null, method: Method = null) {
  if (!isAndroid()) return;
  AndroidHostBridge.stopRecordVoiceJNI(file, waitingFor(g_mapRecordData, JavaRecordCallback));
  const recording = g_mapRecordData.find(file);
  if (!recording) return;
  recording.ptr_callback_object_finish = target;
  recording.ptr_callback_fun_finish = method;
}

export function JavaRecordCallback(file: string, answer: string) {
  const { ptr_callback_object_finish: target, ptr_callback_fun_finish: method } =
    g_mapRecordData.find(file) ?? {};
  g_mapRecordData.remove(file);
  if (target) method?.call(target, answer === 'ok' ? 0 : 1, file);
}
