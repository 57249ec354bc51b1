/** Films a canvas while `play` draws on it. */
export async function film(canvas: HTMLCanvasElement, play: () => Promise<void>) {
  const recorder = new MediaRecorder(canvas.captureStream(20));
  const filmed = new Promise<Blob>((resolve) => {
    recorder.ondataavailable = ({ data }) => resolve(data);
  });
  recorder.start();
  await play();
  recorder.stop();
  return filmed;
}
