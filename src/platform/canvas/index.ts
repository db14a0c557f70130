import { createOnCanvas } from './createOnCanvas';
import { loadCanvas } from './loadCanvas';

export const onCanvas = createOnCanvas(loadCanvas);
