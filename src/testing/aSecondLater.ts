let passedMs = 0;

/** A button takes one press a second; after this it takes the next one. */
export function aSecondLater() {
  passedMs += 1000;
  jest.spyOn(performance, 'now').mockImplementation(() => Date.now() + passedMs);
}
