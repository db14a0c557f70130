import { theme } from '@/design-system';

import type { IdCardLayout } from '../idCardLayout';

const { s2, s4 } = theme.spacing;

/** Where the button to try again is drawn, below the top of the code block, and where it's touched. */
export const ERROR_RETRY_LAYOUT = {
  buttonY: 130,
  buttonHeight: 32,
  buttonCornerRadius: 16,
  buttonHorizontalPadding: 10,
  labelY: 150,
  /** Shares of the canvas's width. */
  overlayHitStartRatio: 0.25,
  overlayHitWidthRatio: 0.5,
};

const GREATEST_COPY_WIDTH = 140;
const COPY_HEIGHT = 120;

/** Over the QR code, its label and the printed code. */
export function getCodeCopyHitRect({ canvas, card, back }: IdCardLayout) {
  const width = Math.min(card.width - s4, GREATEST_COPY_WIDTH);
  return {
    start: canvas.horizontalPadding + (card.width - width) / 2,
    top: back.codeBlockAbsoluteTop - s2,
    width,
    height: COPY_HEIGHT,
  };
}

export const getErrorRetryHitRect = ({ canvas, back }: IdCardLayout) => ({
  start: canvas.width * ERROR_RETRY_LAYOUT.overlayHitStartRatio,
  top: back.codeBlockAbsoluteTop + ERROR_RETRY_LAYOUT.buttonY,
  width: canvas.width * ERROR_RETRY_LAYOUT.overlayHitWidthRatio,
  height: ERROR_RETRY_LAYOUT.buttonHeight,
});
