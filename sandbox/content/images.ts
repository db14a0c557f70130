import type { Route } from '../server/route';
import { drawAvatar } from './pictures/avatar';
import { drawBarcode } from './pictures/barcode';
import { drawBanner, drawPicture } from './pictures/picture';

const kept = { 'Cache-Control': 'public, max-age=3600' };
const open = { method: 'GET', host: 'images', token: 'never', anySource: true } as const;

/** The wanted width and format in the query change nothing: drawings fit any size. */
export const imageRoutes: Route[] = [
  { ...open, path: '/avatar.png', answer: () => ({ body: drawAvatar(), type: 'image/png', headers: kept }) },
  {
    ...open,
    path: '/code/{file}',
    answer: ({ params }) => {
      const text = /^(.+)\.png$/.exec(params.file ?? '')?.[1];
      return text ? { body: drawBarcode(text), type: 'image/png', headers: kept } : { status: 404 };
    },
  },
  {
    ...open,
    path: '/{colour}/{file}',
    answer: ({ params }) => {
      const colour = /^[0-9a-f]{6}$/i.exec(params.colour ?? '')?.[0];
      const [, text, isWide] = /^(.+?)(-wide)?\.svg$/.exec(params.file ?? '') ?? [];
      if (!colour || !text) return { status: 404 };
      const body = isWide ? drawBanner(colour, text) : drawPicture(colour, text);
      return { body, type: 'image/svg+xml', headers: kept };
    },
  },
];
