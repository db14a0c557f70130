/** A page may not use the system's fonts on a canvas. This one has the Japanese letters of names, and no more. */
export const fallbackFont: number | undefined = require('../../../../../assets/fonts/NotoSansJP-Names.ttf');
