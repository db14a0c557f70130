import type { JourneyButtonAction, JourneyScreen } from './journeyDocument';

const hasButton = ({ contentBlocks }: JourneyScreen, isWanted: (action: JourneyButtonAction) => boolean) =>
  contentBlocks.some((block) => block.blockType === 'button' && isWanted(block.action));

/** Nobody may get stuck on a step whose way on an editor has forgotten. */
export const leadsOn = (screen: JourneyScreen) => hasButton(screen, (action) => action !== 'previous');

const isOptIn = (screen: JourneyScreen) => hasButton(screen, (action) => action === 'request-notification-service');

/** What analytics call a step. */
export function titleOfStep(steps: JourneyScreen[], number: number) {
  const step = steps[number];
  if (number === steps.length - 1) return 'Complete';
  if (!step) return undefined;
  if (isOptIn(step)) return 'Opt-in';
  const heading = step.contentBlocks.find((block) => block.blockType === 'heading');
  return heading?.text.map(({ text }) => text).join('') || undefined;
}

/** The system asks for the permission only once, so a step that wants to ask again is passed over. */
export function stepAfter(steps: JourneyScreen[], number: number, hasAskedForPush: boolean) {
  const next = steps[number + 1];
  return next && isOptIn(next) && hasAskedForPush ? number + 2 : number + 1;
}

/** How many steps the stepper counts, and which of them is reached. */
export function stepperPlace(steps: JourneyScreen[], number: number) {
  const counted = steps.flatMap(({ contentBlocks }, index) =>
    contentBlocks.some(({ blockType }) => blockType === 'stepper') ? [index] : [],
  );
  const current = counted.filter((index) => index <= number).length - 1;
  return { count: counted.length, current, progress: counted.length > 1 ? current / (counted.length - 1) : 1 };
}
