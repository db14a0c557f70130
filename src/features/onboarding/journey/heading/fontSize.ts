/** Also the height of a line. */
export const FONT_SIZE = 40;
