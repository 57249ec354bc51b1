/*
 * Opens the previews for images, PDF and video, with good sources and with paths meant to fail.
 * The good ones are made on the spot: photos as SVG, a PDF written out by hand, a video filmed
 * from a canvas and a JPEG drawn on one. Every case is a function, so the costly ones are made
 * only when run, and both results and errors are passed to tell.
 */
import { delay } from 'es-toolkit';
import { element } from '@/platform/element';
import { previewImage, previewPdf, previewVideo } from '@/ui/components/preview/previews';
import { compressImage } from '@/ui/images/compressImage';
import type { Demo } from '..';
import { Examples } from '../Examples';
import { film } from '../film';

/**
 * The circle and text scale with the shorter side: 1200 by 900 gives a radius of 300 and a font
 * size of 112.5. Encoding is required, because a bare # in the colours would end the data URL
 * early.
 */
const photo = (name: string, width: number, height: number) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">
      <defs><linearGradient id="g" x2="1" y2="1"><stop stop-color="#FFD08A"/><stop offset="1" stop-color="#3DB86D"/></linearGradient></defs>
      <rect width="100%" height="100%" fill="url(#g)"/>
      <circle cx="50%" cy="50%" r="${Math.min(width, height) / 3}" fill="#fff" opacity=".8"/>
      <text x="50%" y="50%" font-size="${Math.min(width, height) / 8}" text-anchor="middle">${name}</text>
    </svg>`,
  )}`;

/**
 * One wide, one tall and one very wide photo, to see each shape fitted to the screen.
 */
const photos = [photo('后厨', 1200, 900), photo('冷柜', 900, 1200), photo('门头', 1600, 700)];

/** A document of two pages, small enough to stand here. */
const page =
  '<</Type/Page/Parent 2 0 R/MediaBox[0 0 300 420]/Contents 5 0 R/Resources<</Font<</F 6 0 R>>>>>>';
/**
 * PDF counts from the bottom left, so 360 on a page 420 high puts the text 60 below the top edge.
 */
const line = 'BT /F 24 Tf 40 360 Td (Food safety handbook) Tj ET';
/**
 * Both pages share one body, and so the same content and font objects. The stream length is taken
 * from the text, which holds as long as each character is one byte; btoa also throws on characters
 * beyond Latin-1, so the text here cannot be Chinese.
 */
const pdf = `data:application/pdf;base64,${btoa(`%PDF-1.4
1 0 obj<</Type/Catalog/Pages 2 0 R>>endobj
2 0 obj<</Type/Pages/Kids[3 0 R 4 0 R]/Count 2>>endobj
3 0 obj${page}endobj
4 0 obj${page}endobj
5 0 obj<</Length ${line.length}>>stream
${line}
endstream endobj
6 0 obj<</Type/Font/Subtype/Type1/BaseFont/Helvetica>>endobj
trailer<</Root 1 0 R>>`)}`;

/** A video of a second. */
async function filmBars() {
  const canvas = element('canvas', { width: 640, height: 360 });
  const pen = canvas.getContext('2d');
  const video = await film(canvas, async () => {
    // Twenty bars at 50 ms each make up the second. They start 32 apart, the last at 608, and so
    // stay inside the width of 640.
    for (let bar = 0; bar < 20; bar += 1) {
      pen?.fillRect(bar * 32, 0, 20, 360);
      await delay(50);
    }
  });
  // The preview takes an address, so the filmed blob is given an object URL.
  return URL.createObjectURL(video);
}

/** A photo as a camera writes it; the drawings above cannot be written anew. */
function shoot() {
  const canvas = element('canvas', { width: 1200, height: 900 });
  const pen = canvas.getContext('2d');
  // Twelve stripes of 100 fill the width of 1200, with hues 30 degrees apart from 0 to 330.
  for (let stripe = 0; stripe < 12; stripe += 1) {
    if (pen) pen.fillStyle = `hsl(${stripe * 30} 70% 60%)`;
    pen?.fillRect(stripe * 100, 0, 100, 900);
  }
  return canvas.toDataURL('image/jpeg');
}

const watermarkText = '张三 1234';

const cases: Record<string, () => Promise<unknown>> = {
  // The fallback is there for the type, as an indexed item may be undefined.
  一张照片: () => previewImage({ url: photos[0] ?? '', watermarkText, showRemove: true }),
  多张照片: () => previewImage({ url: photos, multi: true, selectedIndex: 1, watermarkText }),
  坏照片: () => previewImage({ url: '/没有.jpg' }),
  '多张，有坏的': () => previewImage({ url: ['/没有.jpg', ...photos], multi: true }),
  PDF: () => previewPdf({ url: pdf }),
  坏PDF: () => previewPdf({ url: '/没有.pdf' }),
  // Filming finishes before the preview opens, hence a wait of about a second.
  视频: async () => previewVideo({ url: await filmBars(), watermarkText, showRemove: true }),
  坏视频: () => previewVideo({ url: '/没有.mp4' }),
  压缩照片: async () => {
    // Previews the compressed file and not the source, so the loss in quality can be seen.
    const { tempFilePath } = await compressImage({ src: shoot() });
    return previewImage({ url: tempFilePath });
  },
};

export const demo: Demo = {
  title: '照片、PDF 和视频预览 previewImage',
  // tell is given twice so that a rejected preview is reported too, instead of being left
  // unhandled.
  draw: () => <Examples cases={cases} open={(open, tell) => open().then(tell, tell)} />,
};
