import { g_config } from '../../../base/class_config';
import { type AudioClip, spokenClip } from '../../../engine';
import type { TalkSlot } from './tableAudio';

const phraseCount = 7;

/** The spoken phrases of a game. Both slots get the same clips, because browsers don't speak the dialect. */
export function phrases(kind: number): Record<TalkSlot, readonly AudioClip[]> {
  const spoken = (who: 'man' | 'woman') =>
    Array.from({ length: phraseCount }, (_, i) =>
      spokenClip(() => g_config.m_MapGameTalk.find(kind)?.[i] ?? '', who),
    );
  const [talk_man, talk_woman] = [spoken('man'), spoken('woman')];
  return { talk_man, talk_woman, talk_man_pth: talk_man, talk_woman_pth: talk_woman };
}
