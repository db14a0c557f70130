/** The arithmetic of the card's motion, in radians and points. All of it runs on the animation thread. */

export type CardSide = 'front' | 'back';

/** Radians of turn for each point that a finger moves sideways: 0.4 degrees. */
const FLIP_FRICTION = (0.4 * Math.PI) / 180;
/** Radians of turn for each point per second at which a finger lets go: 0.1 degrees. */
const FLICK_WEIGHT = Math.PI / 1800;
/** Radians of tilt for each point up or down, at each step of a drag. */
const SF = 1 / 300;
export const MAX_ROTATION = 0.2;
const MAX_WIGGLE_Y = 0.35;

const within = (limit: number, angle: number) => {
  'worklet';
  return Math.min(limit, Math.max(-limit, angle));
};

/** Half turns from the front, as a whole number: the side at rest that lies nearest. */
const restOf = (turn: number) => {
  'worklet';
  return Math.round(turn / Math.PI);
};

/** Without another side to turn to, the card only gives way a little. */
export function draggedTurn(turnAtStart: number, translationX: number, canFlip: boolean) {
  'worklet';
  const turn = turnAtStart + translationX * FLIP_FRICTION;
  return canFlip ? turn : within(MAX_WIGGLE_Y, turn);
}

export function draggedTilt(tilt: number, translationY: number) {
  'worklet';
  return within(MAX_ROTATION, tilt + translationY * SF);
}

/** Where the card comes to rest when the finger lets go: at most half a turn from where it was taken. */
export function releasedTurn(turnAtStart: number, translationX: number, velocityX: number) {
  'worklet';
  const total = translationX * FLIP_FRICTION + velocityX * FLICK_WEIGHT;
  const isFarEnough = Math.abs(total) > Math.PI / 2;
  return (restOf(turnAtStart) + (isFarEnough ? Math.sign(total) : 0)) * Math.PI;
}

/** Where a flip ends: on the given side, else on the other one. A card that has to turn always goes on forwards. */
export function flippedTurn(turn: number, side?: CardSide) {
  'worklet';
  const rest = restOf(turn);
  const isThere = side !== undefined && (rest % 2 === 0) === (side === 'front');
  return (isThere ? rest : rest + 1) * Math.PI;
}

export function sideOf(turn: number): CardSide {
  'worklet';
  return Math.cos(turn) < 0 ? 'back' : 'front';
}

/** How far the card has left the table, from 0 to 1: its shadow grows wider and fainter. */
export function liftOf(turn: number, tilt: number) {
  'worklet';
  return Math.min(1, Math.abs(Math.sin(turn)) + Math.abs(tilt) / MAX_ROTATION);
}
