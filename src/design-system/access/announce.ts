/** Screen readers miss the text of a place that has only just come. */
const PAUSE_MS = 100;
/** Then nobody who reads the page finds it there. */
const STAY_MS = 1000;

const HIDDEN = 'position: absolute; width: 1px; height: 1px; overflow: hidden; clip-path: inset(50%)';

let place: HTMLElement | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;

function makePlace() {
  const element = document.createElement('div');
  element.setAttribute('role', 'status');
  element.style.cssText = HIDDEN;
  return document.body.appendChild(element);
}

/** Has screen readers say what has changed: nobody hears what is only drawn. */
export function announce(text: string) {
  place ??= makePlace();
  const status = place;
  const clear = () => (status.textContent = '');
  clear(); // or the same text wouldn't be said again
  clearTimeout(timer);
  timer = setTimeout(() => {
    status.textContent = text;
    timer = setTimeout(clear, STAY_MS);
  }, PAUSE_MS);
}
