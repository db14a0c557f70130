import { DrawnIdCard } from './DrawnIdCard';
import { loadTypefaces } from './text/typefaces';

/** What the canvas has to be there for. */
export async function loadDrawnIdCard() {
  await loadTypefaces();
  return DrawnIdCard;
}
