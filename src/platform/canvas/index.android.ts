import { createOnCanvas } from './createOnCanvas';

/** The phone's canvas is part of the app. */
export const onCanvas = createOnCanvas(() => Promise.resolve());
