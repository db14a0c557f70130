/** Where in a row of `count` pages one begins. From right to left a browser counts below zero. */
export const pageOffset = (index: number, width: number, _count: number, isMirrored: boolean) =>
  isMirrored ? -index * width : index * width;
