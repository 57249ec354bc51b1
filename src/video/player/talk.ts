import { HikVision } from '@/platform/cameraSdk';
import { notify } from './notify';
import { closeSound, closeTalk, playSound } from './streams';
import { _useVideoStatus as videoStatus } from './useVideoStatus';

const status = videoStatus.getState;

const log = (error: unknown) => console.log('对讲操作失败', error);

const goOnWithout = (notice: string) => {
  status().talk(false);
  if (status().isPlaying) playSound();
  notify(notice);
};

const startTalk = async () => {
  const started = HikVision.startVoiceTalk();
  closeSound();
  status().talk(true);
  try {
    await started;
    // Closed while the line was being opened: the microphone must not stay on.
    if (!status().isTalking) closeTalk();
  } catch (error) {
    log(error);
    if (status().isTalking) goOnWithout('对讲开启失败');
  }
};

const endTalk = async () => {
  await HikVision.stopVoiceTalk().catch(log);
  if (status().isTalking) goOnWithout('对讲已关闭');
};

/** Starts to talk to the shop, or ends it. The camera is silent meanwhile. */
export const openTalk = async () => {
  const { isSupportTalk, isTalking } = status();
  if (isSupportTalk === 0) notify('设备不支持对讲');
  if (isSupportTalk !== 1) return;
  await (isTalking ? endTalk() : startTalk());
};
