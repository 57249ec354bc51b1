import { useEffect, useRef } from 'react';
import { ScrollView } from 'react-native';
import { element } from '../element';
import type { PdfViewProps } from './types';

/** Draws the document's pages below one another, as wide as the place for them. */
async function drawPages(url: string, place: HTMLElement, signal: AbortSignal) {
  // The reader is large, and few visits open a document.
  const [{ getDocument }] = await Promise.all([
    import('pdfjs-dist'),
    // Reads in the page itself: the bundler has no address for a worker.
    import('pdfjs-dist/build/pdf.worker.mjs'),
  ]);
  if (signal.aborted) return;
  const task = getDocument({ url, verbosity: 0 });
  signal.addEventListener('abort', () => task.destroy());
  const pdf = await task.promise;
  for (let number = 1; number <= pdf.numPages && !signal.aborted; number += 1) {
    const page = await pdf.getPage(number);
    const sharpness = Math.max(2, devicePixelRatio);
    const scale = (place.clientWidth * sharpness) / page.getViewport({ scale: 1 }).width;
    const viewport = page.getViewport({ scale });
    const canvas = element('canvas', { width: viewport.width, height: viewport.height });
    canvas.style.cssText = 'display:block;width:100%;margin-bottom:10px';
    place.append(canvas);
    await page.render({ canvas, viewport }).promise;
  }
}

/** Plays the phone's document viewer. */
export function PdfView({ url, onLoadComplete, onError, ...props }: PdfViewProps) {
  const place = useRef<HTMLDivElement>(null);
  const reports = useRef({ onLoadComplete, onError });
  useEffect(() => {
    reports.current = { onLoadComplete, onError };
  });
  useEffect(() => {
    const pages = place.current;
    if (!pages) return;
    const end = new AbortController();
    drawPages(url, pages, end.signal).then(
      () => reports.current.onLoadComplete?.(),
      () => {
        if (!end.signal.aborted) reports.current.onError?.();
      },
    );
    return () => {
      end.abort();
      pages.replaceChildren();
    };
  }, [url]);
  return (
    <ScrollView {...props}>
      <div ref={place} />
    </ScrollView>
  );
}
