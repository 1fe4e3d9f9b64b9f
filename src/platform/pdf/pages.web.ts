import { getDocument } from 'pdfjs-dist';
import * as worker from 'pdfjs-dist/build/pdf.worker.mjs';

// Found there, the worker runs on the page itself: no second file to serve.
Object.assign(globalThis, { pdfjsWorker: worker });

type Drawing = { uri: string; password?: string; width: number; add: (page: HTMLCanvasElement) => void; signal: AbortSignal };

/** Draws page after page, as wide as given, and hands each over. */
export async function drawPages({ uri, password, width, add, signal }: Drawing): Promise<void> {
  const task = getDocument({ url: uri, password });
  signal.addEventListener('abort', () => void task.destroy());
  const document = await task.promise;
  for (let number = 1; number <= document.numPages && !signal.aborted; number++) {
    const page = await document.getPage(number);
    const viewport = page.getViewport({ scale: (width * devicePixelRatio) / page.getViewport({ scale: 1 }).width });
    const canvas = Object.assign(window.document.createElement('canvas'), { width: viewport.width, height: viewport.height, role: 'img' });
    canvas.ariaLabel = `Page ${number} of ${document.numPages}`;
    canvas.style.cssText = 'display: block; width: 100%; margin-bottom: 10px';
    await page.render({ canvas, viewport }).promise;
    if (!signal.aborted) add(canvas);
  }
}
