/*
 * Shows the browser camera's live picture with a shutter and a cancel button, and closes with one
 * stored file. `start` asks for the stream and wakes the shutter once the picture plays; a photo
 * or a finished recording then goes through `fileOf`, which stores the bytes and describes them.
 * When the camera cannot be opened, `offerFiles` puts a file button in the shutter's place. The
 * clean-up sets `isOpen` to false, and results that come in after that are dropped.
 */
import { element } from '../element';
import { type ChosenFile, chooseFiles } from '../files/chooseFiles';
import { host as phoneFiles } from '../files/index.web';
import { openPhoneScreen } from '../phoneScreen';
import './viewfinder.css';

interface ViewfinderOptions {
  mediaType: 'photo' | 'video';
  cameraType?: 'back' | 'front';
  /** In seconds. */
  durationLimit?: number;
  cameraMask?: string;
}

const fileOf = (bytes: Blob): ChosenFile => {
  // A recorder's type may carry codecs: "video/webm;codecs=vp8" becomes "video/webm", and the name
  // then ends in ".webm". The blob is wrapped anew below so that it carries the short type too.
  const [type = ''] = bytes.type.split(';');
  const name = `${Date.now()}.${type === 'image/jpeg' ? 'jpg' : type.split('/')[1]}`;
  return { uri: phoneFiles.add(new Blob([bytes], { type }), name), name, type, size: bytes.size };
};

const shootPhoto = (video: HTMLVideoElement) =>
  new Promise<Blob | null>((resolve) => {
    // Sized by the camera's own pixels, not by the room the video takes on the screen, so the
    // photo keeps its full resolution.
    const canvas = element('canvas', { width: video.videoWidth, height: video.videoHeight });
    canvas.getContext('2d')?.drawImage(video, 0, 0);
    canvas.toBlob(resolve, 'image/jpeg', 0.92);
  });

const record = (stream: MediaStream, done: (video: Blob) => void) => {
  // The first container that the browser can write; with neither, `mimeType` stays undefined and
  // the browser chooses.
  const mimeType = ['video/mp4', 'video/webm'].find((type) => MediaRecorder.isTypeSupported(type));
  const recorder = new MediaRecorder(stream, { mimeType });
  const parts: Blob[] = [];
  recorder.ondataavailable = ({ data }) => parts.push(data);
  // The last data arrives before `onstop`, so `parts` is complete here.
  recorder.onstop = () => done(new Blob(parts, { type: recorder.mimeType }));
  recorder.start();
  return recorder;
};

/**
 * Takes a photo or a video with the browser's camera. Where there is none, the user picks a file in its place.
 * Resolves with nothing when they turn away.
 */
export const openViewfinder = ({ mediaType, cameraType, durationLimit, cameraMask }: ViewfinderOptions) =>
  openPhoneScreen<ChosenFile>('viewfinder', (screen, close) => {
    const isVideo = mediaType === 'video';
    const video = element('video', { autoplay: true, muted: true, playsInline: true });
    if (cameraType === 'front') video.className = 'front';
    const mask = element('div', { className: 'mask', textContent: '请将拍摄对象置于框内' });
    const status = element('p');
    const shoot = element('button', { className: 'shoot', disabled: true, title: isVideo ? '录制' : '拍照' });
    const cancel = element('button', { textContent: '取消', onclick: () => close() });
    const footer = element('footer');
    footer.append(cancel, shoot, element('span'));
    screen.append(video, ...(cameraMask ? [mask] : []), status, footer);

    let stream: MediaStream | undefined;
    let clock: ReturnType<typeof setInterval> | undefined;
    let isOpen = true;

    const recordVideo = (source: MediaStream) => {
      const start = Date.now();
      // Cancelling stops the tracks, which ends the recorder as well; `isOpen` is false by then,
      // so no file is stored.
      const recorder = record(source, (bytes) => isOpen && close(fileOf(bytes)));
      // Both the clock and the button come here, and stopping a recorder that has already ended
      // would throw.
      const stop = () => recorder.state === 'recording' && recorder.stop();
      const tick = () => {
        const seconds = (Date.now() - start) / 1000;
        status.textContent = `${Math.floor(seconds)} 秒${durationLimit ? ` / ${durationLimit} 秒` : ''}`;
        if (durationLimit && seconds >= durationLimit) stop();
      };
      tick();
      clock = setInterval(tick, 100);
      Object.assign(shoot, { className: 'shoot recording', title: '停止', onclick: stop });
    };

    const start = async () => {
      const facingMode = cameraType === 'front' ? 'user' : 'environment';
      const size = { width: { ideal: 1280 }, height: { ideal: 720 } };
      const opened = await navigator.mediaDevices.getUserMedia({
        video: { facingMode, ...size },
        audio: isVideo,
      });
      // The user may cancel while the browser still asks for permission. The clean-up had no
      // stream to stop then, so it is stopped here, or the camera would stay on.
      if (!isOpen) return stopStream(opened);
      stream = opened;
      video.srcObject = opened;
      await video.play();
      shoot.disabled = false;
      shoot.onclick = async () => {
        if (isVideo) return recordVideo(opened);
        shoot.disabled = true;
        const photo = await shootPhoto(video);
        if (photo && isOpen) close(fileOf(photo));
      };
    };

    const offerFiles = () => {
      if (!isOpen) return;
      status.textContent = '没有可用的相机';
      const pick = element('button', { className: 'pick', textContent: isVideo ? '选择视频' : '选择照片' });
      pick.onclick = async () => {
        // An empty choice leaves `file` undefined, and the screen stays open for another try.
        const [file] = await chooseFiles({ accept: `${isVideo ? 'video' : 'image'}/*`, capture: true });
        if (file && isOpen) close(file);
      };
      shoot.replaceWith(pick);
    };

    // A missing camera interface, a refusal and a picture that will not play all end here.
    start().catch(offerFiles);
    return () => {
      isOpen = false;
      clearInterval(clock);
      if (stream) stopStream(stream);
    };
  });

const stopStream = (stream: MediaStream) => {
  for (const track of stream.getTracks()) track.stop();
};
