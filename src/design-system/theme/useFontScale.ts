const USUAL_SIZE = 16;

let fontScale: number | undefined;

/** In a browser the size that its user has set there, which stays the same while the page is open. */
export function useFontScale() {
  fontScale ??= parseFloat(getComputedStyle(document.documentElement).fontSize) / USUAL_SIZE;
  return fontScale;
}
