/** What a camera of the played phone sees. */
interface Scene {
  name: string;
  /** In milliseconds since 1970. */
  time: number;
  /** What else stands in the picture. */
  notes: string[];
}

const { PI } = Math;

/** Draws a kitchen in which somebody walks up and down and a pan steams. */
export function drawScene(canvas: HTMLCanvasElement, { name, time, notes }: Scene) {
  const { width, height } = canvas;
  const pen = canvas.getContext('2d');
  if (!pen) return;
  // The sum of the letters' codes picks the colour, so a camera keeps its look: "AB" gives 65 + 66
  // = 131.
  const hue = [...name].reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % 360;
  // Takes fractions of the canvas, so the scene fits any size.
  const fill = (style: string, x: number, y: number, w: number, h: number) => {
    pen.fillStyle = style;
    pen.fillRect(x * width, y * height, w * width, h * height);
  };
  fill(`hsl(${hue} 22% 38%)`, 0, 0, 1, 0.68);
  fill(`hsl(${hue} 18% 26%)`, 0, 0.68, 1, 0.32);
  fill(`hsl(${hue} 12% 60%)`, 0.1, 0.44, 0.36, 0.34);
  const seconds = time / 1000;
  // Swings between 0.5 and 0.9 of the width, once in about 12.6 seconds of the stream's time; a
  // recording at double rate walks twice as fast.
  const x = (0.7 + 0.2 * Math.sin(seconds / 2)) * width;
  pen.fillStyle = `hsl(${hue} 10% 82%)`;
  pen.beginPath();
  pen.arc(x, 0.4 * height, 0.06 * height, 0, 2 * PI);
  pen.fill();
  pen.fillRect(x - 0.05 * width, 0.47 * height, 0.1 * width, 0.36 * height);
  pen.fillStyle = '#ffffff40';
  for (const puff of [0, 1, 2]) {
    // Each puff climbs for three seconds and starts again, a third of the way apart: at second 0
    // they stand at 0, 1/3 and 2/3.
    const rise = (seconds / 3 + puff / 3) % 1;
    pen.beginPath();
    pen.arc(
      (0.22 + puff * 0.05) * width,
      (0.42 - rise * 0.3) * height,
      0.03 * height * (1 + rise),
      0,
      2 * PI,
    );
    pen.fill();
  }
  // The Swedish form reads "YYYY-MM-DD HH:mm:ss", in the browser's time zone.
  const clock = new Date(time).toLocaleString('sv-SE');
  pen.font = `${Math.round(height / 16)}px sans-serif`;
  pen.fillStyle = '#fff';
  pen.fillText(clock, 0.03 * width, 0.1 * height);
  pen.fillText([name, ...notes].join('  '), 0.03 * width, 0.19 * height);
}
