/** Where in a row of `count` pages one begins. The phone measures from the left, whatever the reading direction. */
export const pageOffset = (index: number, width: number, count: number, isMirrored: boolean) =>
  (isMirrored ? count - 1 - index : index) * width;
