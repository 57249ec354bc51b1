/*
 * Plays the camera SDK in a browser page, with drawn pictures instead of real streams. Each SDK
 * method is wrapped by `step`, which notes the call, waits, fails if told to, and only then
 * changes the shared state: `streams`, `recorder`, `level` and the flags on `host`. The mounted
 * `VideoSurfaceView` sets `surface` and redraws it ten times a second from that state, so a step
 * shows its effect at the next drawing. Snapshots and films are taken from the same canvas and
 * written to the played phone's files.
 */
import dayjs from 'dayjs';
import { delay } from 'es-toolkit';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { files, host as phoneFiles } from '../files/index.web';
import { phone } from '../phone';
import { announceSurface } from './announceSurface';
import { drawScene } from './picture';
import {
  type CameraAddress,
  type CameraSdk,
  EZVideoLevel,
  EZVideoType,
  type RecordFileItem,
  type VideoQuality,
  type VideoSurfaceProps,
} from './types';

type Operation = keyof CameraSdk;

interface Stream {
  camera: CameraAddress;
  /** Where a recording stood when its pace or place last changed, and when that was. */
  position: number;
  since: number;
  /**
   * Milliseconds of recording per millisecond of real time: 0.5 is half speed.
   */
  rate: number;
}

interface Recorder {
  path: string;
  film?: MediaRecorder;
}

/**
 * A missing or undefined entry means that the stream does not run.
 */
const streams: { [type in EZVideoType]?: Stream } = {};
/**
 * The canvas that is mounted now; null without one, in which case snapshots and films get a short
 * fixed content.
 */
let surface: HTMLCanvasElement | null = null;
let recorder: Recorder | undefined;

/**
 * The cameras of the phone that the browser page plays. A camera whose serial number contains "无对讲" cannot talk,
 * one with "无超清" refuses that quality, and one with "故障" and a number fails with that error code. There are no
 * recordings of two days ago.
 */
export const host = {
  /** How long each step takes, in milliseconds. */
  delay: 'document' in globalThis ? 150 : 0,
  /** The same for single steps. */
  delays: {} as Partial<Record<Operation, number>>,
  /** Steps that fail, and with what message. */
  failures: {} as Partial<Record<Operation, string>>,
  /** The steps that the app has asked for, in their order. */
  calls: [] as { step: Operation; with: unknown[] }[],
  /** What can be heard and seen at this moment. */
  isSounding: false,
  isTalking: false,
  isRecording: () => recorder !== undefined,
  // A stopped stream leaves its key behind with the value undefined, so the values are tested, not
  // the keys.
  isShowing: () => Object.values(streams).some(Boolean),
  /** Puts everything back to how it began. */
  reset: () => {
    for (const type of Object.values(EZVideoType)) streams[type] = undefined;
    recorder = undefined;
    Object.assign(host, { delays: {}, failures: {}, calls: [], isSounding: false, isTalking: false });
  },
};

/** One step of the SDK: takes its time, may fail, and works on what runs when its time is over. */
const step =
  <Args extends unknown[], Answer>(name: Operation, work: (...args: Args) => Answer | Promise<Answer>) =>
  async (...args: Args): Promise<Answer> => {
    // Noted before the wait and before any failure, so failed steps are listed too. `startPlay`
    // relies on this to see a newer call while it waits.
    host.calls.push({ step: name, with: args });
    const { [name]: time = host.delay } = host.delays;
    // At 0 no timer is set, and the work begins within the call itself.
    if (time) await delay(time);
    // Looked up after the wait, so a failure set in the meantime still counts.
    const failure = host.failures[name];
    if (failure) throw new Error(failure);
    return work(...args);
  };

/**
 * A recording placed at 10:00:00 four seconds ago with rate 2 now stands at 10:00:08. No timer
 * moves it on; the time is worked out whenever it is needed.
 */
const timeOf = ({ position, since, rate }: Stream) => position + (Date.now() - since) * rate;

const draw = () => {
  // The live picture goes before a recording when both run.
  const stream = streams[EZVideoType.VIDEO] ?? streams[EZVideoType.VIDEO_BACK];
  if (!stream || !surface) return;
  const notes = [host.isSounding && '声音', host.isTalking && '对讲', recorder && '录像'];
  drawScene(surface, {
    name: stream.camera.deviceSerial,
    time: timeOf(stream),
    notes: notes.filter((note) => typeof note === 'string'),
  });
};

const levels: VideoQuality[] = [
  { videoLevel: EZVideoLevel.VIDEO_LEVEL_FLUNET, videoQualityName: '流畅' },
  { videoLevel: EZVideoLevel.VIDEO_LEVEL_BALANCED, videoQualityName: '均衡' },
  { videoLevel: EZVideoLevel.VIDEO_LEVEL_HD, videoQualityName: '高清' },
  { videoLevel: EZVideoLevel.VIDEO_LEVEL_SUPERCLEAR, videoQualityName: '超清' },
];
let level: number = EZVideoLevel.VIDEO_LEVEL_BALANCED;

const start = (type: EZVideoType, camera: CameraAddress, position: number) => {
  // A serial number with "故障12" fails with the message "12", before any stream is entered.
  const fault = /故障(\d+)/.exec(camera.deviceSerial)?.[1];
  if (fault) throw new Error(fault);
  streams[type] = { camera, position, since: Date.now(), rate: 1 };
};

/**
 * Gives back the work for a `step`. The sound ends only with the last stream, as the other one may
 * still be heard.
 */
const stop = (type: EZVideoType) => () => {
  streams[type] = undefined;
  if (!host.isShowing()) host.isSounding = false;
};

const running = (type: EZVideoType) => {
  const stream = streams[type];
  if (!stream) throw new Error('没有播放中的画面');
  return stream;
};

const move = (change: Partial<Stream>) => {
  const stream = running(EZVideoType.VIDEO_BACK);
  // The time played so far is folded into `position` before the rate changes. After 10 seconds at
  // rate 1 and one more at rate 4 the stream stands at 14 seconds; without the folding all 11
  // would count fourfold, giving 44. `change` comes last so that a seek can replace the computed
  // position.
  streams[EZVideoType.VIDEO_BACK] = {
    ...stream,
    position: timeOf(stream),
    since: Date.now(),
    ...change,
  };
};

const format = 'YYYY-MM-DD HH:mm:ss';

/** The camera writes a file for every six hours. */
const recordingsOf = (day: string): RecordFileItem[] => {
  // Both sides are cut to the start of their day, so the hour of `day` does not matter.
  const daysAgo = dayjs().startOf('day').diff(dayjs(day).startOf('day'), 'day');
  if (daysAgo === 2) return [];
  // Files that have not begun are left out. At 13:00 today those from 00:00, 06:00 and 12:00
  // remain, and the last names 17:59:59 as its end although that is still to come.
  return [0, 6, 12, 18]
    .map((hour) => dayjs(day).startOf('day').add(hour, 'hour'))
    .filter((from) => from.isBefore(dayjs()))
    .map((from) => ({
      startTime: from.format(format),
      endTime: from.add(6, 'hour').subtract(1, 'second').format(format),
    }));
};

/**
 * From Android's codes to multiples: "3" means half speed there, while an iPhone sends "0.5"
 * itself.
 */
const androidRates: Record<string, number> = { 7: 0.125, 5: 0.25, 3: 0.5, 1: 1, 2: 2, 4: 4, 6: 8 };

const photograph = () =>
  new Promise<Blob>((resolve, reject) => {
    if (!surface) resolve(new Blob(['picture'], { type: 'image/jpeg' }));
    else
      surface.toBlob(
        (picture) => (picture ? resolve(picture) : reject(new Error('截图失败'))),
        'image/jpeg',
        0.8,
      );
  });

const film = () => {
  // Without a canvas or a recorder in the browser there is no film, and `endFilm` writes a fixed
  // blob, so that the file exists all the same.
  if (!surface || !('MediaRecorder' in globalThis)) return undefined;
  const camera = new MediaRecorder(surface.captureStream(15));
  camera.start();
  return camera;
};

const endFilm = async ({ path, film: camera }: Recorder) => {
  const written = camera
    ? await new Promise<Blob>((resolve) => {
        // The recorder was started without a time slice, so the whole film comes in one piece
        // after `stop`. The handler must be in place before that.
        camera.ondataavailable = ({ data }) => resolve(data);
        camera.stop();
      })
    : new Blob(['film'], { type: 'video/mp4' });
  phoneFiles.write(path, written);
};

export const HikVision: CameraSdk = {
  initSDKWithAppKey: step('initSDKWithAppKey', () => {}),
  startPlay: step('startPlay', (camera) => {
    // When a second camera is asked for during the wait, the first call finds the newer one here
    // and rejects instead of taking over the picture. Addresses are compared as objects, not by
    // serial number.
    const latest = host.calls.findLast(({ step: name }) => name === 'startPlay');
    if (latest?.with[0] !== camera) throw new Error('已换到另一个摄像头');
    start(EZVideoType.VIDEO, camera, Date.now());
    return { level, levels, isSupportTalk: camera.deviceSerial.includes('无对讲') ? 0 : 1 };
  }),
  stopPlay: step('stopPlay', stop(EZVideoType.VIDEO)),
  openSound: step('openSound', (type) => {
    running(type);
    host.isSounding = true;
  }),
  closeSound: step('closeSound', () => {
    host.isSounding = false;
  }),
  setVideoLevel: step('setVideoLevel', (wanted) => {
    const { deviceSerial } = running(EZVideoType.VIDEO).camera;
    // A refusal is the answer false, not an error, and `level` stays as it was.
    if (wanted === EZVideoLevel.VIDEO_LEVEL_SUPERCLEAR && deviceSerial.includes('无超清')) return false;
    level = wanted;
    return true;
  }),
  startVoiceTalk: step('startVoiceTalk', () => {
    host.isTalking = true;
  }),
  stopVoiceTalk: step('stopVoiceTalk', () => {
    host.isTalking = false;
  }),
  searchRecordFileFromDevice: step('searchRecordFileFromDevice', (_, { beginTime }) =>
    recordingsOf(beginTime),
  ),
  startPlaybackFromDevice: step('startPlaybackFromDevice', ({ startTime }, camera) =>
    start(EZVideoType.VIDEO_BACK, camera, dayjs(startTime).valueOf()),
  ),
  stopPlayback: step('stopPlayback', stop(EZVideoType.VIDEO_BACK)),
  seekPlayback: step('seekPlayback', (time) => move({ position: dayjs(time).valueOf() })),
  setPlaybackRate: step('setPlaybackRate', (rate) =>
    move({ rate: phone.os === 'android' ? androidRates[rate] : Number(rate) }),
  ),
  startLocalRecordWithPath: step('startLocalRecordWithPath', (type, path) => {
    running(type);
    recorder = { path, film: film() };
  }),
  stopLocalRecord: step('stopLocalRecord', async () => {
    const ended = recorder;
    // Cleared before the film is written, so that `isRecording` is false at once and a second stop
    // finds nothing to end.
    recorder = undefined;
    if (ended) await endFilm(ended);
  }),
  capturePicture: step('capturePicture', async (type, path) => {
    running(type);
    phoneFiles.write(path, await photograph());
  }),
  createdFolder: step('createdFolder', (name) => `/media/${name}`),
  removeFile: step('removeFile', (path) => files.remove(path)),
};

/** Where the streams are shown. It is taken away while the app is in the background. */
export function VideoSurfaceView(props: VideoSurfaceProps) {
  const canvas = useRef<HTMLCanvasElement>(null);
  const listeners = useRef(props);
  useEffect(() => {
    // Must come before `announceSurface`, which calls `onSurfaceViewCreated` straight away: a
    // stream started from there may already need the canvas.
    surface = canvas.current;
    const timer = surface ? setInterval(draw, 100) : undefined;
    const forget = announceSurface(listeners.current, phone.os === 'ios' ? 1 : undefined);
    return () => {
      forget();
      clearInterval(timer);
      surface = null;
    };
  }, []);
  return (
    <View style={props.style}>
      <canvas ref={canvas} width={640} height={360} style={StyleSheet.flatten(styles.picture)} />
    </View>
  );
}

const styles = StyleSheet.create({ picture: { width: '100%', height: '100%', objectFit: 'contain' } });
