import type { JourneyBlock, JourneyScreen } from './journeyDocument';
import { stepperPlace } from './steps';

const stepper: JourneyBlock = { blockType: 'stepper' };
const steps = (...blocks: JourneyBlock[][]) =>
  blocks.map((contentBlocks): JourneyScreen => ({ blockType: 'journeyImageScreen', contentBlocks }));

it.each([
  ['the first', 0, steps([stepper], [], [stepper]), 0],
  ['one that has no stepper', 1, steps([stepper], [], [stepper]), 0],
  ['the last', 2, steps([stepper], [], [stepper]), 1],
  ['the only one', 1, steps([], [stepper]), 1],
])('the stepper’s progress on %s', (_, number, all, progress) => {
  expect(stepperPlace(all, number).progress).toBe(progress);
});
