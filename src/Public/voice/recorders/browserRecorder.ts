import { showModal } from '../../../base/tools/dialogs';
import { reportError } from '../../../engine';
import { app } from '../../../platform/app';
import { microphone, type SoundBlock } from '../../../platform/microphone';
import { wavFile } from '../wavFile';
import { put } from './put';
import { type Recorder, VoiceFailure } from './Recorder';

const refusal = '已拒绝麦克风请求，如果在手机设置中已允许Safari使用麦克风，请退出后重新打开再使用语音功能';
const noData = '录音数据异常，请重新录音';
const failed = '录音失败';

interface Capture {
  blocks: SoundBlock[];
  rate: number;
  end(): void;
}

/** Records with the browser's microphone, which is opened for each clip and closed after it. */
class BrowserRecorder implements Recorder {
  private capture: Capture | null = null;
  /** The latest request for the microphone. When an older one is answered, the stream is closed. */
  private asked: object | null = null;
  /** Set after a refusal: the browser would not ask the user again. */
  private isRefused = false;
  /** Set once the user has allowed the microphone. A clip without sound is then a failure. */
  private isGranted = false;

  start(_name: string, fail: (reason: VoiceFailure) => void) {
    if (this.isRefused) fail(new VoiceFailure(refusal));
    else if (!microphone.exists()) showModal(whyNone(navigator.userAgent));
    else this.ask(fail);
  }

  async stop(name: string) {
    const { capture } = this;
    this.cancel();
    if (!capture && this.isGranted) throw new VoiceFailure(noData);
    if (!capture) return null;
    if (capture.blocks.length > 0) return put(name, wavFile(capture.blocks, capture.rate));
    microphone.renew();
    throw new VoiceFailure(noData);
  }

  cancel() {
    this.asked = null;
    microphone.rest();
    if (!this.capture) return;
    this.capture.end();
    this.capture = null;
    app.resumeSounds();
  }

  private async ask(fail: (reason: VoiceFailure) => void) {
    const question = {};
    this.asked = question;
    const stream = await microphone.open().catch((reason: Error) => reason);
    const isWanted = this.asked === question;
    this.isGranted = !(stream instanceof Error);
    if (stream instanceof Error) {
      this.isRefused = stream.name === 'NotAllowedError';
      if (isWanted) fail(new VoiceFailure(this.isRefused ? refusal : failed));
    } else if (isWanted) this.record(stream, fail);
    else microphone.close(stream);
  }

  /** Records. The game is silent meanwhile, so that it cannot be heard in the clip. */
  private record(stream: MediaStream, fail: (reason: VoiceFailure) => void) {
    const blocks: SoundBlock[] = [];
    const lose = () => fail(new VoiceFailure(failed));
    try {
      const hearing = microphone.listen(stream, { hear: (block) => blocks.push(block), lose });
      this.capture = { ...hearing, blocks };
      app.pauseSounds();
    } catch (error) {
      reportError(error);
      microphone.close(stream);
      lose();
    }
  }
}

export const browserRecorder = new BrowserRecorder();

/** The reason why there is no microphone: old phones offer none to web pages, and others only to safe ones. */
function whyNone(userAgent: string) {
  if (globalThis.isSecureContext === false) return '网页未使用https，无法使用语音功能';
  const version = /cpu iphone os (\S+) like mac os/.exec(userAgent.toLowerCase())?.[1];
  if (!version) return '请在Ios系统中打开';
  return `您当前的Ios系统版本为：${version.replaceAll('_', '.')}, 请升级至最新版本`;
}
