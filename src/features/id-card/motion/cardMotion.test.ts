import { draggedTilt, draggedTurn, flippedTurn, liftOf, releasedTurn, sideOf } from './cardMotion';

const { PI } = Math;

it.each([
  ['a slow drag springs back', 0, 200, 0, 0],
  ['a longer one turns the card', 0, 230, 0, PI],
  ['to the left, too', 0, -230, 0, -PI],
  ['a flick turns it once', 0, 20, 1000, PI],
  ['a very long drag turns it no more than once', 0, 1000, 0, PI],
  ['from a flip under way, it counts from the side that was near', 1, 10, 0, 0],
])('let go: %s', (_, start, translationX, velocityX, rest) =>
  expect(releasedTurn(start, translationX, velocityX)).toBeCloseTo(rest),
);

it.each([
  ['a tap turns to the back', 0, undefined, PI],
  ['a tap under way goes on to the next side', 2, undefined, 2 * PI],
  ['from the back to the front it turns on, not back', PI, 'front', 2 * PI],
  ['what shows already stays', PI, 'back', PI],
  ['the same when it was turned to the left', -PI, 'back', -PI],
  ['and back to the front from there', -PI, 'front', 0],
] as const)('flip: %s', (_, turn, side, rest) => expect(flippedTurn(turn, side)).toBeCloseTo(rest));

it('gives way a little where there is no other side, and tilts no further than its limit', () => {
  expect(draggedTurn(0, 100, false)).toBe(0.35);
  expect(draggedTurn(0, 100, true)).toBeCloseTo(0.698);
  expect(draggedTilt(draggedTilt(0, 30), 30)).toBe(0.2);
  expect(draggedTilt(0.2, -30)).toBeCloseTo(0.1);
});

it('shows one side at a time, and lies flat at rest', () => {
  expect([0, 1.5, 1.6, PI, 4.8, -2].map(sideOf)).toEqual(['front', 'front', 'back', 'back', 'front', 'back']);
  expect([liftOf(0, 0), liftOf(PI / 2, 0), liftOf(0, -0.2)]).toEqual([0, 1, 1]);
});
