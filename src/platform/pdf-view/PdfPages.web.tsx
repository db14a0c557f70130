import { useEffect, useEffectEvent, useRef } from 'react';

import type { PdfViewComponent } from './types';

/** Sharp on most screens. */
const PIXELS_PER_POINT = 2;

/** Both parts of the reader come when the first document is opened: few visits need them. */
async function loadReader() {
  // @ts-expect-error -- this part comes without types
  const worker = await import('pdfjs-dist/legacy/build/pdf.worker.mjs');
  Object.assign(globalThis, { pdfjsWorker: worker }); // so it needs no file of its own beside the page
  return import('pdfjs-dist/legacy/build/pdf.mjs');
}

async function drawPages(uri: string, frame: HTMLDivElement, isWanted: () => boolean, onDrawn: () => void) {
  const { getDocument } = await loadReader();
  const document = await getDocument({ url: uri }).promise;
  for (let number = 1; number <= document.numPages && isWanted(); number++) {
    const page = await document.getPage(number);
    const width = page.getViewport({ scale: 1 }).width;
    const viewport = page.getViewport({ scale: (frame.clientWidth / width) * PIXELS_PER_POINT });
    const canvas = window.document.createElement('canvas');
    Object.assign(canvas, { width: viewport.width, height: viewport.height });
    canvas.style.cssText = 'display:block;width:100%;margin-bottom:8px;background:white';
    canvas.setAttribute('role', 'img');
    const { items } = await page.getTextContent();
    canvas.setAttribute('aria-label', items.map((item) => ('str' in item ? item.str : '')).join(' '));
    await page.render({ canvas, viewport }).promise;
    if (!isWanted()) return;
    frame.append(canvas);
    onDrawn();
  }
}

/** In a browser, which has no viewer that an app could hold. */
export const PdfPages: PdfViewComponent = ({ uri, onReady, onError }) => {
  const frame = useRef<HTMLDivElement>(null);
  const tellReady = useEffectEvent(onReady);
  const fail = useEffectEvent(onError);
  useEffect(() => {
    const pages = frame.current;
    if (!pages) return undefined;
    let isWanted = true;
    drawPages(uri, pages, () => isWanted, tellReady).catch(fail);
    return () => {
      isWanted = false;
      pages.replaceChildren();
    };
  }, [uri]);
  return <div ref={frame} data-testid="pdf" style={{ flex: 1, width: '100%', overflow: 'auto' }} />;
};
